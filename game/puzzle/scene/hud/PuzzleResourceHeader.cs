namespace Brindlecourt;

/// <summary>What the player has: shown in place of the goals while there is something to pay or to win.</summary>
public sealed class PuzzleResourceHeader : Behaviour
{
    [FromTemplate] private CoinUI _coin = null!;
    [FromTemplate] private StarUI _star = null!;
    [FromTemplate] private LifeUI _life = null!;
    [FromTemplate] private SceneObject _coinIcon = null!;
    [FromTemplate] private SceneObject _starIcon = null!;
    [FromTemplate] private Animator _animator = null!;

    public CoinUI Coin => _coin;

    public StarUI Star => _star;

    public LifeUI Life => _life;

    /// <summary>Where coins are collected.</summary>
    public SceneObject CoinIcon => _coinIcon;

    /// <summary>Where stars are collected.</summary>
    public SceneObject StarIcon => _starIcon;

    public void Show() => _animator.Play(AnimationKey.OPEN);

    public void Hide() => _animator.Play(AnimationKey.CLOSE);
}
