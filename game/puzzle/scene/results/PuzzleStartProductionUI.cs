namespace Brindlecourt;

/// <summary>The banner at the start: the name of the stage and its goals.</summary>
public sealed class PuzzleStartProductionUI : Behaviour
{
    public void Init(PuzzleStageSetting stageSetting, string stageName)
    {
    }

    /// <param name="callback">Runs when the banner has gone.</param>
    public void Show(Action callback) => callback();
}
