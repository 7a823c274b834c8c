/*
 * Checks how Row, Column and Grid place their parts and how FitContent sizes an area around them.
 * AddGroup and AddPart build the tree under a canvas, and the layout happens in the next step of
 * the world, after which the tests read positions and sizes. Positions are those of the parts'
 * centres, measured from the middle of the group with y up.
 */
using System.Numerics;

namespace Brindlecourt.Tests;

public sealed class LayoutTests : IDisposable
{
    private readonly TestWorld _world = new();
    private readonly SceneObject _canvas = new SceneObject("canvas").AddComponent<Canvas>().Object;

    public void Dispose() => _world.Dispose();

    // Parts of 10, 20 and 30 with a gap of 5 in an area of 200 x 200.
    [Theory]
    [InlineData(typeof(Row), 0.5f, 0.5f, "-30,0 -10,0 20,0")]
    [InlineData(typeof(Row), 0f, 1f, "-95,95 -75,90 -45,85")]
    [InlineData(typeof(Column), 1f, 0.5f, "95,30 90,10 85,-20")]
    [InlineData(typeof(Grid), 0.5f, 0.5f, "-12.5,17.5 17.5,17.5 0,-12.5")] // a last row that is not full stands in the middle, too
    public void Parts_stand_in_order(Type kind, float alignX, float alignY, string places)
    {
        var group = AddGroup(kind, new Vector2(200f));
        group.Align = new Vector2(alignX, alignY);
        var parts = new[] { 10f, 20f, 30f }.Select(size => AddPart(group.Object, size)).ToList();
        // An inactive part takes no room; counted, its 500 would push the others far out of place.
        AddPart(group.Object, 500f).Object.SetActive(false);
        _world.Step();

        var found = parts.Select(part => FormattableString.Invariant($"{part.Object.LocalPosition.X},{part.Object.LocalPosition.Y}"));
        Assert.Equal(places, string.Join(' ', found));
    }

    [Fact]
    public void What_fits_its_content_grows_with_it_in_the_same_frame()
    {
        var outer = AddGroup(typeof(Column), Vector2.Zero);
        outer.Object.AddComponent<FitContent>();
        var inner = AddGroup(typeof(Row), Vector2.Zero, outer.Object);
        inner.Object.AddComponent<FitContent>();
        var part = AddPart(inner.Object, 10f);
        AddPart(inner.Object, 20f);
        _world.Step();
        // 10 + 5 + 20 = 35 wide and 20 high. The outer group depends on the inner one's new size,
        // and both must be right after a single step.
        Assert.Equal(new Vector2(35f, 20f), outer.Object.Area!.Size);

        part.Size = new Vector2(100f);
        _world.Step();
        Assert.Equal(new Vector2(125f, 100f), outer.Object.Area.Size);
        // The row is now 100 + 5 + 20 = 125 wide, so the first centre is -62.5 + 50 = -12.5.
        Assert.Equal(-12.5f, part.Object.LocalPosition.X);

        // Whoever moves a part meanwhile is not disturbed.
        part.Object.LocalPosition = Vector2.Zero;
        // Layout runs again only after a size or the like has changed, so a position set from
        // outside, such as by an animation, stays.
        _world.Step();
        Assert.Equal(0f, part.Object.LocalPosition.X);
    }

    [Fact]
    public void A_window_at_rest_allocates_nothing()
    {
        // The labels below need the fonts, so these are opened before the template is made.
        Font.Open(Path.Combine(AppContext.BaseDirectory, "fonts"));
        using var templates = new TemplateFolder();
        Templates.Make(templates.Write("""
            <Object name="Window" anchor="full">
              <Canvas/>
              <Object name="List" size="300 300">
                <ScrollArea/><ListView/>
                <Object name="Content" size="300 100"><Object name="Row" size="300 40"><Label text="Row"/></Object></Object>
              </Object>
              <Object name="Field" size="300 40"><TextField/><Object name="Label" size="300 40"><Label/></Object></Object>
              <Object name="Prices" size="300 40"><Row/><FitContent/>
                <Object name="Price" size="10 10"><Label text="12 &lt;b&gt;coins&lt;/b&gt;" style="Button"/><FitContent/></Object>
                <Object name="Ok" size="100 40"><Image gauge="Around" amount="0.4"/><Button/><Toggle/></Object>
              </Object>
            </Object>
            """)).Find("List")!.Get<ListView>()!.Reset(50);
        Assert.Equal(0, _world.MeasureBytesAtRest());
    }

    private LayoutGroup AddGroup(Type kind, Vector2 size, SceneObject? parent = null)
    {
        var added = new SceneObject(kind.Name, parent ?? _canvas);
        added.AddComponent<Area>().Size = size;
        // Any type other than Row and Column ends up as a Grid.
        LayoutGroup group = kind == typeof(Row) ? added.AddComponent<Row>()
            : kind == typeof(Column) ? added.AddComponent<Column>()
            : AddGrid(added);
        group.Gap = new Vector2(5f);
        return group;
    }

    private static Grid AddGrid(SceneObject added)
    {
        var grid = added.AddComponent<Grid>();
        // With two in a row, three parts leave the last row half empty, the case the grid's test
        // data is about.
        grid.PerRow = 2;
        return grid;
    }

    private static Area AddPart(SceneObject parent, float size)
    {
        var area = new SceneObject("part", parent).AddComponent<Area>();
        area.Size = new Vector2(size);
        return area;
    }
}
