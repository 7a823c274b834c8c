namespace Brindlecourt;

/// <summary>Introduces the stage.</summary>
public sealed class PuzzleStartProducer : Behaviour
{
    private const string START_SE = "SE/PuzzleStart";

    [FromTemplate] private PuzzleStartProductionUI _startProductionUI = null!;

    private Action? _callback;

    public void Init(PuzzleStageSetting setting, string stageName)
    {
        _startProductionUI.Object.SetActive(false);
        _startProductionUI.Init(setting, stageName);
    }

    public void Begin(Action callback)
    {
        _callback = callback;
        SEManager.Instance.Play(START_SE);
        _startProductionUI.Object.SetActive(true);
        _startProductionUI.Show(Finish);
    }

    // Also when no stage comes about: the banner would take the tap that is meant for the error dialog.
    protected override void OnStart() => _startProductionUI.Object.SetActive(false);

    private void Finish()
    {
        _startProductionUI.Object.SetActive(false);
        _callback?.Invoke();
    }
}
