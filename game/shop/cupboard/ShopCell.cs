namespace Brindlecourt;

/// <summary>Something on the shop's shelves. It is not seen until its animator gets the trigger "Show".</summary>
public abstract class ShopCell : Behaviour
{
    [FromTemplate] private Animator _animator = null!;

    public Animator Animator => _animator;
}
