namespace Brindlecourt.Tests;

public sealed class AutoExplosionTests : IDisposable
{
    private readonly List<string> _fired = [];
    private TestBoard? _board;
    private int _done;
    private int _stuck;

    public void Dispose() => _board?.Dispose();

    [Fact]
    public void Bombs_go_off_at_short_intervals_and_erasers_one_after_the_other()
    {
        Begin("1RG  1YB1/**GRGRGYR");
        _board!.Run(12);
        Assert.Equal(["0.0 bomb", "0.3 bomb"], _fired.Take(2));
        Assert.Equal((3, 2), (_fired.Count(static fired => fired.EndsWith("bomb")), _fired.Count(static fired => fired.EndsWith("eraser"))));
        Assert.Equal((1, 0), (_done, _stuck));
        Assert.DoesNotContain('*', _board.Rest());
    }

    [Fact]
    public void What_a_block_sets_free_goes_off_as_well()
    {
        Begin("1XRGYRGY", new() { ['X'] = [new(PuzzlePieceType.OneColorEraser), new(PuzzlePieceType.PackingPiece, 1)] });
        _board!.Run(6);
        Assert.Equal((2, 1), (_fired.Count, _done));
    }

    // The second eraser finds nothing any more.
    [Fact]
    public void What_can_never_go_off_is_given_up_after_a_while()
    {
        Begin("**GG");
        _board!.Run(5);
        Assert.Equal(0, _stuck);
        _board.Run(2);
        Assert.Equal((0, 1), (_done, _stuck));
    }

    private void Begin(string picture, Dictionary<char, PuzzlePieceInfo[]>? special = null)
    {
        _board = new TestBoard(picture, special);
        PuzzleBombPlayer.Played += (_, _) => _fired.Add($"{Time.Now:F1} bomb");
        PuzzleOneColorEraserPlayerCreator.Played += _ => _fired.Add($"{Time.Now:F1} eraser");
        var player = new SceneObject("Clear").AddComponent<PuzzleSpecialGimmickAutoExplosioner>();
        player.Init(_board.Stage);
        player.GotStuck += () => _stuck++;
        player.BeginIfNeeded(() => _done++);
    }
}
