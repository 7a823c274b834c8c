namespace Brindlecourt.Tests;

/// <summary>What the start window lets the player take along.</summary>
public sealed class SupportItemTests : IDisposable
{
    private readonly TestGame _game = new();

    private static ItemPossessionNumDataAccessor Items => UserDataAccessorManager.ItemPossessionNumDataAccessor;

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(11, "", "2 lock, lock, 2 lock")]
    [InlineData(17, "", "2, 0 +, 2 lock")]
    [InlineData(17, "01", "check, 0 +, 2 lock")]
    [InlineData(20, "02", "check, 0 +, check")]
    [InlineData(20, "002", "2, 0 +, check")]
    public void Items_are_chosen_by_taps_once_the_player_has_come_far_enough(int stageNo, string taps, string expected)
    {
        var view = Open(stageNo);
        var wanted = new List<PuzzleSupportItemTypes>();
        view.OnClickedItemShort += wanted.Add;
        var chosen = default(PuzzleSupportItemTypes);
        foreach (var item in taps.Select(static tap => tap - '0'))
        {
            view.Object.Find("Items")!.Children[item].Get<PuzzleSupportItemUI>()!.OnClick();
            chosen ^= item == 1 ? 0 : (PuzzleSupportItemTypes)(1 << item);
        }

        Assert.Equal(expected, Describe(view));
        Assert.Equal(chosen, view.GetSelectedSupportItemType());
        Assert.Equal(taps.Contains('1') ? [PuzzleSupportItemTypes.SupportItem2] : [], wanted);
    }

    [Theory]
    [InlineData(11, "UI_NON_USABLE_SUPPORT_ITEM")]
    [InlineData(12, "UI_INFINITE_SUPPORT_ITEM_POPUP")]
    public void An_item_that_cannot_be_chosen_says_why(int stageNo, string textKey)
    {
        Items.AddInfiniteSupportItem(PuzzleSupportItemTypes.SupportItem1, 90);
        var view = Open(stageNo);
        view.Object.Find("Items")!.Children[0].Get<PuzzleSupportItemUI>()!.OnClick();
        _game.World.Run(0.5);
        var popup = view.Object.Find("Popup")!;
        Assert.Equal(string.Format(null, StringMasterData.Get(textKey), 12), popup.Find("Text")!.Get<Label>()!.Text);
        Assert.Equal(default, view.GetSelectedSupportItemType());

        _game.World.Run(1);
        Assert.False(popup.IsActive);
    }

    [Fact]
    public void An_endless_item_counts_its_time_down_and_becomes_a_usual_one()
    {
        Items.AddInfiniteSupportItem(PuzzleSupportItemTypes.SupportItem1, 3);
        var item = Open(12).Object.Find("Items")!.Children[0];
        Assert.Equal("00:02", item.Find("Infinite/Time")!.Get<Label>()!.Text);

        _game.World.Run(3);
        Assert.Equal("2", Describe(item));
    }

    private static string Describe(PuzzleSupportItemUIView view) =>
        string.Join(", ", view.Object.Find("Items")!.Children.Select(Describe));

    private static string Describe(SceneObject item)
    {
        var signs = new Dictionary<string, string>
        {
            ["Lock/Num"] = item.Find("Lock/Num")!.Get<Label>()!.Text,
            ["Lock"] = "lock",
            ["Check"] = "check",
            ["Num"] = item.Find("Num/Text")!.Get<Label>()!.Text,
            ["Plus"] = "+",
        };
        return string.Join(' ', signs.Where(sign => item.Find(sign.Key)!.IsActive).Select(static sign => sign.Value));
    }

    /// <summary>The second item has run out.</summary>
    private PuzzleSupportItemUIView Open(int stageNo)
    {
        StageFiles.Catalogue("many.psc", maxStage: 30);
        UserDataAccessorManager.PuzzleDataAccessor.IncreaseCurrentStageNo(stageNo - 1);
        Items.ConsumeSupportItem(PuzzleSupportItemTypes.SupportItem2, 2);
        _game.GoTo(SceneName.MyRoom);
        World.Find<MyRoomPresenter>()!.PushCanvasTemplate<PuzzleStartConfirmationWindow>(PuzzleStartConfirmationWindow.TemplatePath);
        _game.World.Run(0.5);
        return World.Find<PuzzleSupportItemUIView>()!;
    }
}
