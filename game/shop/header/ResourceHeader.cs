namespace Brindlecourt;

/// <summary>The bar at the top that shows what the player has: coins, stars and lives.</summary>
public sealed class ResourceHeader : Behaviour
{
    [FromTemplate] private CoinUI _coin = null!;
    [FromTemplate] private StarUI _star = null!;
    [FromTemplate] private LifeUI _life = null!;
    [FromTemplate] private SceneObject _coinIcon = null!;
    [FromTemplate] private SceneObject _starIcon = null!;
    [FromTemplate] private SceneObject _lifeIcon = null!;
    [FromTemplate] private Animator _animator = null!;

    public CoinUI Coin => _coin;

    public StarUI Star => _star;

    public LifeUI Life => _life;

    public bool IsShown { get; private set; }

    public void Show()
    {
        IsShown = true;
        _animator.Play(AnimationKey.OPEN);
    }

    public void Hide()
    {
        IsShown = false;
        _animator.Play(AnimationKey.CLOSE);
    }

    /// <summary>Where a reward is at home; none for what is not counted here.</summary>
    public SceneObject? FindCounterIcon(string? itemKey) => itemKey switch
    {
        "COIN" => _coinIcon,
        "STAR" => _starIcon,
        "HEART" or "INFINITE_HEART" => _lifeIcon,
        _ => null,
    };
}
