/*
 * Checks how an Animator plays states read from a template: the values their keys write, timed
 * method calls, loops, triggers, flags, layers and errors. Make writes the given states into a
 * template of a Box with a child Lid, and each test then starts a state and lets the test world's
 * time run before it looks at the objects. Play only sets the state; values and calls come with
 * the frames that follow, so a test has to run the world before it can expect them. The world and
 * the template folder belong to one test and are disposed after it.
 */
using System.Numerics;

namespace Brindlecourt.Tests;

public sealed class AnimatorTests : IDisposable
{
    private readonly TestWorld _world = new();
    private readonly TemplateFolder _templates = new();

    /// <summary>
    /// The template in Make adds this class by its name, and the Call elements reach its methods by
    /// theirs, so renaming either breaks the tests. Say is private on purpose of the check: a call
    /// finds it all the same and hands over its text.
    /// </summary>
    private sealed class Listener : Behaviour
    {
        public readonly List<string> Heard = [];

        public void Ring() => Heard.Add("ring");

        private void Say(string text) => Heard.Add(text);
    }

    public void Dispose()
    {
        _world.Dispose();
        _templates.Dispose();
    }

    [Fact]
    public void A_state_writes_what_it_has_keys_for_while_the_animator_is_on()
    {
        // A Change without an object writes to the Box that carries the animator; one with an
        // object writes to the child of that name.
        var animator = Make("""
            <State name="Open">
              <Change place="0 0 0, 1 4 8 linear" turn="0 90, 0.5 0 linear"/>
              <Change object="Lid" scale="0 1, 1 3 linear" alpha="0 0, 1 1 linear" active="0 false, 0.5 true"/>
              <Change object="Lid" SpriteRenderer.sortingOrder="0 1, 0.5 7"/>
            </State>
            """);
        var lid = animator.Object.Find("Lid")!;
        animator.Play("Open");
        // At 0.25 s the place is a quarter of the way to (4, 8), so (1, 2), and the turn is half
        // way from 90 to 0, so 45. The Lid's key for true lies at 0.5 s and is still ahead.
        _world.Run(0.25);
        Assert.Equal(new Vector2(1f, 2f), Round(animator.Object.LocalPosition));
        Assert.Equal(45f, animator.Object.LocalAngle, 2);
        Assert.False(lid.IsActiveItself);

        // The time is now 0.75 s: scale 1 + 0.75 * 2 = 2.5 and alpha 0.75, while the sorting order
        // has been 7 since its key at 0.5 s.
        _world.Run(0.5);
        Assert.True(lid.IsActiveItself);
        Assert.Equal(new Vector2(2.5f), Round(lid.LocalScale));
        Assert.Equal((0.75f, 7), (MathF.Round(lid.Get<SpriteRenderer>()!.Alpha, 3), lid.Get<SpriteRenderer>()!.SortingOrder));

        // While the state plays, its scale key would overwrite a value set from outside. Zero
        // survives the next second only because a disabled animator writes nothing.
        animator.IsEnabled = false;
        lid.LocalScale = Vector2.Zero;
        _world.Run(1);
        Assert.Equal(Vector2.Zero, lid.LocalScale);
    }

    /// <summary>
    /// Zero seconds is the edge case: even a state without length must not end or call anything
    /// inside Play, and both of its calls must still come, in order.
    /// </summary>
    [Theory]
    [InlineData(0f)]
    [InlineData(0.1f)]
    public void The_end_comes_on_a_later_frame_and_calls_methods_on_the_way(float seconds)
    {
        var animator = Make($"""
            <State name="Ring" seconds="{seconds}" next="Rest"><Call method="Ring"/><Call at="{seconds}" method="Say" text="done"/></State>
            <State name="Rest"/>
            """);
        var heard = animator.Get<Listener>()!.Heard;
        animator.Play("Ring");
        Assert.Empty(heard);
        Assert.True(animator.IsChanging);
        Assert.Equal((Animator.Key("Ring"), 0f), (animator.CurrentState, animator.NormalizedTime));

        // 0.2 s lies beyond both lengths, so the calls are made and the next state follows. Rest
        // has no length of its own and reports 1, which means finished.
        _world.Run(0.2);
        Assert.Equal(["ring", "done"], heard);
        Assert.Equal((Animator.Key("Rest"), 1f), (animator.CurrentState, animator.NormalizedTime));
    }

    [Fact]
    public void A_loop_counts_its_passes_and_calls_in_each()
    {
        var animator = Make("""<State name="Tick" seconds="0.5" loops="true"><Call at="0.25" method="Ring"/></State>""");
        animator.Play("Tick");
        // One second is two passes of 0.5 s, and the normalized time keeps the count of whole
        // passes before the decimal point.
        _world.Run(1);
        Assert.Equal(2f, animator.NormalizedTime, 2);
        // Continue leaves a state alone that is already playing: 0.3 s more is 0.6 of a pass,
        // giving 2.6. The calls fell at 0.25, 0.75 and 1.25 s, so three. Play, in contrast, starts
        // the same state again from 0.
        animator.Continue(Animator.Key("Tick"));
        _world.Run(0.3);
        Assert.Equal(2.6f, animator.NormalizedTime, 2);
        Assert.Equal(3, animator.Get<Listener>()!.Heard.Count);

        animator.Play("Tick");
        Assert.Equal(0f, animator.NormalizedTime);
    }

    [Fact]
    public void Triggers_and_flags_change_states_at_once()
    {
        var animator = Make("""
            <State name="In"/><State name="Near"/><State name="Far"/>
            <When trigger="Call" play="Near"/>
            <When flag="IsFront" play="Near"/>
            <When flag="IsFront" is="false" play="Far"/>
            """);
        // Nothing has been played, so the first state, In, is current. A trigger that no rule
        // names changes nothing, even if a state bears its name.
        Assert.Equal("In", After(() => animator.SetTrigger(Animator.Key("In"))));
        // A rule for false exists, but setting a flag to false that was never true is no change,
        // so Far is not played. Below, the same call after true does lead there.
        Assert.Equal("In", After(() => animator.SetFlag(Animator.Key("IsFront"), false)));
        Assert.Equal("Near", After(() => animator.SetFlag(Animator.Key("IsFront"), true)));
        Assert.Equal("Far", After(() => animator.SetFlag(Animator.Key("IsFront"), false)));
        Assert.Equal("Near", After(() => animator.SetTrigger(Animator.Key("Call"))));

        // Looks at the state right after the change without running a frame, which is what proves
        // "at once". Single throws if the current state is none of the three.
        string After(Action change)
        {
            change();
            return new[] { "In", "Near", "Far" }.Single(name => animator.CurrentState == Animator.Key(name));
        }
    }

    [Fact]
    public void An_inactive_animator_plays_nothing_and_begins_again_with_its_first_state()
    {
        var animator = Make("""<State name="Idle"/><State name="Go"><Change x="0 5, 1 9"/></State>""", "start=\"Idle\"");
        animator.Play("Go");
        animator.Object.SetActive(false);
        // Go would set x to 5 with its first key. That x stays 0 shows that this Play is ignored
        // and that the earlier one had written nothing before a frame ran.
        animator.Play("Go");
        _world.Run(1);
        Assert.Equal(0f, animator.Object.LocalPosition.X);
        // Activation returns to the start state, not to Go, which was current before.
        animator.Object.SetActive(true);
        Assert.Equal(Animator.Key("Idle"), animator.CurrentState);
    }

    [Fact]
    public void Layers_play_side_by_side()
    {
        var animator = Make("""
            <State name="Walk"><Change x="0 0, 1 1 linear"/></State>
            <State name="Nod" layer="head"><Change turn="0 0, 1 1 linear"/></State>
            """);
        animator.Play("Walk");
        animator.Play("Nod");
        // Both states are half way after 0.5 s. If Nod had replaced Walk instead of joining it on
        // its own layer, x would have stayed behind. CurrentState speaks for the layer without a
        // name, although Nod was played last.
        _world.Run(0.5);
        Assert.Equal((0.5f, 0.5f), (MathF.Round(animator.Object.LocalPosition.X, 3), MathF.Round(animator.Object.LocalAngle, 3)));
        Assert.Equal(Animator.Key("Walk"), animator.CurrentState);
    }

    [Fact]
    public void An_unknown_state_is_an_error_that_names_its_neighbours()
    {
        // Play does not throw for an unknown name; the error lands in the world's list, where the
        // test reads it.
        _world.ExpectsErrors = true;
        Make("""<State name="Open"/>""").Play("Opne");
        Assert.Contains("Opne", Assert.Single(_world.Errors).Message, StringComparison.Ordinal);
        Assert.Contains("Nearest: Open", _world.Errors[0].Message, StringComparison.Ordinal);
    }

    [Fact]
    public void A_playing_animator_allocates_nothing()
    {
        var animator = Make("""
            <State name="Sway" loops="true"><Change turn="0 -5, 1 5, 2 -5"/><Change object="Lid" color="0 #ffffff, 1 #ff0000"/></State>
            """);
        animator.Play("Sway");
        // Half a second of playing first, so that what is allocated once at the start is not
        // measured. The measured 2 s then run past the last key at 2 s.
        _world.Run(0.5);
        Assert.Equal(0, TestWorld.MeasureBytes(() => _world.Run(2)));
    }

    /// <summary>
    /// Time adds up in frames, so positions carry small float errors that an exact comparison would
    /// not forgive.
    /// </summary>
    private static Vector2 Round(Vector2 value) => new(MathF.Round(value.X, 3), MathF.Round(value.Y, 3));

    /// <summary>
    /// The Listener stands on the same object as the animator, where the Call elements look for
    /// their methods. Attributes go into the Animator tag, for example a start state.
    /// </summary>
    private Animator Make(string states, string attributes = "") => Templates.Make<Animator>(_templates.Write($"""
        <Object name="Box">
          <Listener/>
          <Animator {attributes}>{states}</Animator>
          <Object name="Lid"><SpriteRenderer/></Object>
        </Object>
        """));
}
