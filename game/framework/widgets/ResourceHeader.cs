namespace Brindlecourt;

/// <summary>The bar at the top that shows what the player has: coins, stars and lives.</summary>
public sealed class ResourceHeader : Behaviour
{
    [FromTemplate] private CoinUI _coin = null!;
    [FromTemplate] private StarUI _star = null!;
    [FromTemplate] private LifeUI _life = null!;
    [FromTemplate] private Animator _animator = null!;

    public CoinUI Coin => _coin;

    public StarUI Star => _star;

    public LifeUI Life => _life;

    public void Show() => _animator.Play(AnimationKey.OPEN);

    public void Hide() => _animator.Play(AnimationKey.CLOSE);
}
