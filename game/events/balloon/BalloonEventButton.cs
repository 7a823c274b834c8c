namespace Brindlecourt;

/// <summary>The way to the balloon, at home.</summary>
public sealed class BalloonEventButton : TimerButtonBase
{
    protected override void OnStart() => FinishedText = StringMasterData.Get("UI_RANKING_FINISHED");
}
