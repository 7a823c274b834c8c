namespace Brindlecourt;

/// <summary>What the player has: shown in place of the goals while there is something to pay or to win.</summary>
public sealed class PuzzleResourceHeader : Behaviour
{
    [FromTemplate] private ResourceHeader _header = null!;
    [FromTemplate] private SceneObject _coinIcon = null!;
    [FromTemplate] private SceneObject _starIcon = null!;

    public CoinUI Coin => _header.Coin;

    public StarUI Star => _header.Star;

    public LifeUI Life => _header.Life;

    /// <summary>Where coins are collected.</summary>
    public SceneObject CoinIcon => _coinIcon;

    /// <summary>Where stars are collected.</summary>
    public SceneObject StarIcon => _starIcon;

    public void Show() => _header.Show();

    public void Hide() => _header.Hide();
}
