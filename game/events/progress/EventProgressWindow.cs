namespace Brindlecourt;

/// <summary>What a clear has done for the tower and the order, shown over its result.</summary>
public sealed class EventProgressWindow : BaseWindow<EventProgressPresenter, EventProgressView>
{
    public const string TemplatePath = "Prefab/Puzzle/EventProgressWindow";

    public Action? OnCompleted { get; set; }

    /// <summary>Counts the clear.</summary>
    public void Show(int currentUnixTime, IEventProgressScoreCalculator scoreCalculator)
    {
        Presenter.OnCompleted = () => OnCompleted?.Invoke();
        Presenter.Show(currentUnixTime, scoreCalculator);
    }

    public void StartProgressAnimation() => Presenter.PlayEventProgress();
}
