namespace Brindlecourt;

/// <summary>Points the player to the pages on streaming the game and on watching others play.</summary>
public sealed class LivecastWindow : BaseWindow<LivecastPresenter, LivecastView>
{
    public const string TemplatePath = "Prefab/Common/LivecastDialog";
}
