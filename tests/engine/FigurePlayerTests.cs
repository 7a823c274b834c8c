/*
 * Checks FigurePlayer with a small figure of an arm and two alternative hands, animated by poses
 * from a text file that Make writes for each test. Play and Queue put animations on numbered
 * tracks, and the world's frames move them on and raise their events. Shown draws the figure and
 * turns the quads into short texts of part name and position, so that a test can compare whole
 * pictures.
 */
using System.Drawing;
using System.Numerics;

namespace Brindlecourt.Tests;

public sealed class FigurePlayerTests : IDisposable
{
    /// <summary>
    /// Shared by all instances, so that each call to Make gets a file name of its own.
    /// </summary>
    private static int _count;

    private readonly TestWorld _world = new();
    private readonly TemplateFolder _folder = new();
    private readonly List<string> _heard = [];
    /// <summary>
    /// A drawn quad carries only its texture, so this leads back to the part's name.
    /// </summary>
    private readonly Dictionary<Texture, string> _names = [];

    public void Dispose()
    {
        _world.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void A_part_follows_the_one_it_hangs_on_and_one_of_its_kind_shows()
    {
        var puppet = Make("""
            pose point: arm -90, hand-open up 10, hand open
            point: 0 point
            """);
        Assert.Equal(["arm 100 50", "hand-fist 100 50"], Shown());

        // The arm turns upwards around its joint at (50, 50), and the hand with it.
        puppet.Play(0, puppet.Find("point")!, loops: true, mixSeconds: 0f);
        _world.Step();
        Assert.Equal(["arm 50 100", "hand-open 40 100"], Shown());

        puppet.IsFlipped = true;
        Assert.Equal(["arm -50 100", "hand-open -40 100"], Shown());
    }

    [Fact]
    public void A_track_plays_its_queue_and_tells_ends_and_words_in_later_frames()
    {
        var puppet = Make("""
            pose up: arm 90
            knock: 0.2 up, 0.3 call se SE/Knock twice, 0.4 rest
            wave_loop: 0.2 up, 0.4 rest
            """);
        // Knock lasts 0.4 s and each wave 0.4 s, so ends fall at 0.4, 0.8 and 1.2 s.
        var knock = puppet.Play(0, "knock");
        var wave = puppet.Queue(0, puppet.Find("wave_loop")!, loops: true);
        knock.Called += (name, text) => _heard.Add($"{name} {text}");
        knock.Completed += () => _heard.Add("knocked");
        wave.Completed += () => _heard.Add("waved");
        // The empty animation is over at once, yet its end is told only in a later frame, so a
        // handler added after Play still hears it.
        puppet.Play(1, FigureAnimation.Empty).Completed += () => _heard.Add("nothing done");
        Assert.Empty(_heard);

        _world.Run(0.35);
        Assert.Equal(["nothing done", "se SE/Knock twice"], _heard);
        Assert.Same(knock, puppet.GetCurrent(0));
        // At 1.25 s the knock and two waves are over. A looping animation tells the end of every
        // pass and remains the current one.
        _world.Run(0.9);
        Assert.Equal(["knocked", "waved", "waved"], _heard.Skip(2));
        Assert.Same(wave, puppet.GetCurrent(0));

        // After Stop the track is silent; the count stays at the five entries heard so far.
        puppet.Stop(0);
        _world.Run(1);
        Assert.Equal(5, _heard.Count);
    }

    [Fact]
    public void An_acting_figure_allocates_nothing()
    {
        Make("pose up: arm 90, hand open, talks\nwave_loop: 0.2 up, 0.4 rest").Play(0, "wave_loop", loops: true);
        // Warms up for more than one pass of 0.4 s; the 2 s measured hold five passes.
        _world.Run(0.5);
        Assert.Equal(0, TestWorld.MeasureBytes(() => _world.Run(2)));
    }

    [Theory]
    [InlineData("wave: 0.2 wafe", "There is no pose 'wafe'. Nearest: wave")]
    [InlineData("wave: soon wave", "'soon' is no number")]
    [InlineData("wave: 0.2 wave fast", "'fast' is no way to a key")]
    [InlineData("pose wave: leg 5", "has no 'leg'")]
    public void A_mistake_names_its_file_and_line(string line, string advice)
    {
        var puppet = Make($"pose wave: arm 5\n\n{line}\nlast: 0 wave");
        var exception = Assert.Throws<ContentException>(() => puppet.Animations);
        Assert.Equal(3, exception.Line);
        Assert.Contains(advice, exception.Advice, StringComparison.Ordinal);
    }

    /// <summary>An arm that points right from (50, 50), and at its end a hand that is a fist or open.</summary>
    private FigurePlayer Make(string poses)
    {
        var name = $"test{Interlocked.Increment(ref _count)}";
        Directory.CreateDirectory(Resources.FullPath("pictures"));
        // Must be written before the animations are first read, under the same name the figure
        // gets.
        File.WriteAllText(Resources.FullPath($"pictures/{name}.poses"), poses);
        var player = new SceneObject("puppet").AddComponent<FigurePlayer>();
        player.Figure = new Figure(name, [
            new FigurePart("arm", null, new Vector2(50f, 50f), IsShown: true, Dot("arm", 99, 50)),
            new FigurePart("hand-fist", "arm", new Vector2(100f, 50f), IsShown: true, Dot("hand-fist", 99, 50)),
            new FigurePart("hand-open", "arm", new Vector2(100f, 50f), IsShown: false, Dot("hand-open", 99, 50)),
        ]);
        return player;
    }

    /// <summary>A picture of 100 x 100 with one pixel in it.</summary>
    private Sprite Dot(string name, int x, int y)
    {
        var texture = new Texture(1, 1);
        _names[texture] = name;
        // The pixel's centre lies half a pixel beside its offset, which the rounding to tens in
        // Shown hides.
        return new Sprite(name, texture, new Rectangle(0, 0, 1, 1), new Vector2(100f)) { Offset = new Point(x, y), Pivot = Vector2.Zero };
    }

    /// <summary>What is drawn, to the nearest ten design pixels from the figure's foot, y up.</summary>
    private IEnumerable<string> Shown()
    {
        // A step of no time brings changes such as a flip into the picture without moving the
        // animation on.
        _world.Step(0f);
        return World.Current.Draw().Quads.Select(quad =>
        {
            var place = (quad.A + quad.C) / 2f;
            return $"{_names[quad.Texture]} {Round(place.X - 375f)} {Round(667f - place.Y)}";
        });
    }

    /// <summary>
    /// The cast to int also turns a negative zero into 0, so no text reads "-0".
    /// </summary>
    private static int Round(float value) => 10 * (int)MathF.Round(value / 10f);
}
