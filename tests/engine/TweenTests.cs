using System.Numerics;

namespace Brindlecourt.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly TestWorld _world = new();
    private readonly SceneObject _leaf = new("leaf");
    private readonly List<string> _heard = [];

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData("Linear", 4f, 8f)]
    [InlineData("ThereAndBack", 8f, 0f)]
    [InlineData("0 0, 1 0.5 linear", 2f, 4f)]       // comes to rest half-way
    public void The_curve_decides_the_value_also_at_the_end(string curve, float halfWay, float end)
    {
        _leaf.MoveLocalTo(new Vector2(8f, 0f), 0.5f).With(Curve.Parse(curve)).OnEnd(() => _heard.Add("end"));
        _world.Run(0.25);
        Assert.Equal(halfWay, _leaf.LocalPosition.X, 3);
        Assert.Empty(_heard);
        _world.Run(0.5);
        Assert.Equal(end, _leaf.LocalPosition.X);
        Assert.Single(_heard);
    }

    [Fact]
    public void A_stop_leaves_the_value_and_calls_nobody_but_completing_goes_to_the_end_at_once()
    {
        var move = _leaf.MoveXTo(10f, 1f).OnEnd(() => _heard.Add("moved"));
        var turn = _leaf.TurnTo(90f, 1f).OnEnd(() => _heard.Add("turned"));
        _world.Run(0.5);
        move.Stop();
        turn.Complete();
        Assert.Equal(["turned"], _heard);
        _world.Run(1);

        Assert.Equal(5f, _leaf.Position.X, 2);
        Assert.Equal(90f, _leaf.LocalAngle);
        Assert.Equal(["turned"], _heard);
    }

    [Fact]
    public void A_tween_dies_with_its_object()
    {
        _leaf.ChangeValue(0f, 1f, 0f, _ => _leaf.Destroy()).OnEnd(() => _heard.Add("end"));
        _leaf.CallAfter(0f, () => _heard.Add("call"));
        _world.Run(0.5);
        Assert.Empty(_heard);
    }

    [Fact]
    public void A_sequence_plays_its_parts_after_each_other_or_together_and_again_from_the_start()
    {
        new Sequence(_leaf)
            .Append(() => _heard.Add("go"))
            .Append(_leaf.MoveLocalXTo(1f, 0.1f))
            .Join(_leaf.ScaleTo(2f, 0.2f))
            .Pause(0.1f)
            .Append(_leaf.MoveLocalXTo(3f, 0.1f).OnEnd(() => _heard.Add("there")))
            .Repeat(2)
            .OnEnd(() => _heard.Add("end"));

        _world.Run(0.1);
        Assert.Equal((1f, 1.5f), (_leaf.LocalPosition.X, MathF.Round(_leaf.LocalScale.X, 3)));
        _world.Run(0.25);
        Assert.Equal((2f, 2f), (MathF.Round(_leaf.LocalPosition.X, 3), _leaf.LocalScale.X));
        Assert.Equal(["go"], _heard);
        _world.Run(0.1);
        Assert.Equal((0.5f, 1.25f), (MathF.Round(_leaf.LocalPosition.X, 3), MathF.Round(_leaf.LocalScale.X, 3)));
        _world.Run(0.5);
        Assert.Equal(3f, _leaf.LocalPosition.X);
        Assert.Equal(["go", "there", "go", "there", "end"], _heard);
    }

    [Fact]
    public void A_failing_call_keeps_no_sequence_from_its_end()
    {
        _world.ExpectsErrors = true;
        new Sequence(_leaf).Append(() => throw new InvalidOperationException("dropped")).Pause(0.1f).OnEnd(() => _heard.Add("end"));
        _world.Run(0.5);
        Assert.Equal(["end"], _heard);
        Assert.Single(_world.Errors);
    }

    [Fact]
    public void A_sequence_can_be_eased_as_a_whole_and_come_back()
    {
        new Sequence(_leaf).Append(_leaf.MoveLocalXTo(1f, 0.2f)).Append(_leaf.MoveLocalXTo(3f, 0.2f)).With(Curve.ThereAndBack);
        _world.Run(0.2);
        Assert.Equal(3f, _leaf.LocalPosition.X, 3);
        _world.Run(0.1);
        Assert.Equal(1f, _leaf.LocalPosition.X, 3);
        _world.Run(0.2);
        Assert.Equal(0f, _leaf.LocalPosition.X);
    }

    [Fact]
    public void Only_tweens_on_screen_time_run_while_the_game_stands_still()
    {
        Time.Scale = 0f;
        _leaf.CallAfter(0.1f, () => _heard.Add("game"));
        _leaf.CallAfter(0.1f, () => _heard.Add("screen")).OnScreenTime();
        _world.Run(1);
        Assert.Equal(["screen"], _heard);
    }

    [Fact]
    public void A_shake_ends_where_it_began()
    {
        _leaf.LocalPosition = new Vector2(3f, 4f);
        _leaf.Shake(strength: 2f, jolts: 5, seconds: 0.5f);
        _world.Run(0.25);
        Assert.InRange((_leaf.LocalPosition - new Vector2(3f, 4f)).Length(), 0.1f, 2f);
        _world.Run(0.5);
        Assert.Equal(new Vector2(3f, 4f), _leaf.LocalPosition);
    }

    [Fact]
    public void Running_tweens_allocate_nothing()
    {
        new Sequence(_leaf).Append(_leaf.MoveTo(Vector2.One, 1f)).Join(_leaf.ChangeValue(0f, 1f, 1f, static _ => { })).RepeatForever();
        _world.Run(1.5);
        Assert.Equal(0, TestWorld.MeasureBytes(() => _world.Run(2)));
    }
}
