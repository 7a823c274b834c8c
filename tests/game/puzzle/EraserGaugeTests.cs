namespace Brindlecourt.Tests;

public sealed class EraserGaugeTests : IDisposable
{
    private readonly TestBoard _board = new("GRYBPKG/RYB1PKG/YBPKGRY", arrange: static setting => setting.OneColorEraserNeighborProbability = 100f);
    private readonly PuzzleOneColorEraserGaugePresenter _gauge;

    public EraserGaugeTests()
    {
        var canvas = new SceneObject("Canvas").AddComponent<Canvas>();
        _gauge = Templates.Make<PuzzleOneColorEraserGaugePresenter>("Prefab/Puzzle/UI/PuzzleOneColorEraserGauge", canvas.Object);
        _board.Stage.OccurredCombo += _gauge.OnOccurCombo;
    }

    private float Amount => _gauge.Object.Find("Bar/Fill")!.Get<Image>()!.Amount;

    public void Dispose() => _board.Dispose();

    [Theory]
    [InlineData(1f, 0.15f)]
    [InlineData(2f, 0.3f)]
    [InlineData(0f, 0f)]
    public void An_explosion_fills_the_gauge_as_fast_as_the_stage_says(float rate, float amount)
    {
        _gauge.Init(_board.Stage, []);
        PuzzleComboIncreaseValue.Instance.SetIncreaseRateByStage(rate);
        _board.Tap(3, 1).Rest();
        _board.Run(2);
        Assert.Equal(amount, Amount, 0.001f);
        Assert.True(_gauge.IsFinishIncrease);
    }

    [Fact]
    public void A_full_gauge_sends_an_eraser_and_goes_on_when_that_has_landed()
    {
        var landed = 0;
        _gauge.AppearedOneColorEraser += () => landed++;
        _gauge.Init(_board.Stage, []);
        _gauge.Get<PuzzleOneColorEraserGaugeObserver>()!.Increase(230f);
        _board.Run(0.55);
        Assert.Equal((0, 0f, false), (landed, Amount, _gauge.IsFinishIncrease));

        _board.Run(3);
        Assert.Equal((2, true), (landed, _gauge.IsFinishIncrease));
        Assert.Equal(0.3f, Amount, 0.001f);

        // This stage likes them in neighbouring columns.
        var erasers = _board.Stage.SlotSet.GetSlotList(PuzzlePieceType.OneColorEraser);
        Assert.Equal(2, erasers.Count);
        Assert.InRange(Math.Abs(erasers[0].Position.X - erasers[1].Position.X), 0, 1);
        Assert.False(_board.Stage.IsWorking());
    }

    [Fact]
    public void An_eraser_waits_until_there_is_a_place_for_it()
    {
        List<Vector2Int> closed = [.. Enumerable.Range(0, 21).Select(i => new Vector2Int(i % 7, i / 7))];
        _gauge.Init(_board.Stage, closed);
        _gauge.Get<PuzzleOneColorEraserGaugeObserver>()!.Increase(100f);
        _board.Run(3);
        Assert.False(_gauge.IsFinishIncrease);

        closed.Remove(new Vector2Int(2, 0));
        _board.Run(1.5);
        Assert.True(_gauge.IsFinishIncrease);
        Assert.IsType<PuzzleOneColorEraser>(_board[2, 0].Piece);
    }
}
