namespace Brindlecourt;

/// <summary>What a clear has done for the tower and the order, shown over its result.</summary>
public sealed class EventProgressWindow : BaseWindow<EventProgressPresenter, EventProgressView>
{
    public const string TemplatePath = "Prefab/Puzzle/EventProgressWindow";

    public Action? OnCompleted { get; set; }

    public void Show(EventProgressData data)
    {
        Presenter.OnCompleted = () => OnCompleted?.Invoke();
        Presenter.Show(data);
    }

    public void StartProgressAnimation() => Presenter.PlayEventProgress();
}
