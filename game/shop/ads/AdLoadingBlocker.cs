namespace Brindlecourt;

/// <summary>Lies over a window that offers a film: a turning reel while it loads, and no taps until it is over.</summary>
public sealed class AdLoadingBlocker : Behaviour
{
    [FromTemplate] private SceneObject _loading = null!;
    [FromTemplate] private SceneObject _inputBlocker = null!;

    public bool IsBlockingInput => _inputBlocker.IsActiveItself;

    public void UpdateLoading(bool isLoading, bool blockInput)
    {
        _loading.SetActive(isLoading);
        _inputBlocker.SetActive(blockInput);
    }

    protected override void OnCreate() => UpdateLoading(isLoading: false, blockInput: false);
}
