namespace Brindlecourt;

/// <summary>Rollo announces his balloon, and tells it again from the help button.</summary>
public sealed class BalloonEventStartWindow : EventStartWindowBase
{
    public const string TemplatePath = "Prefab/BalloonEvent/BalloonEventStartWindow";

    public void Show(BalloonEventMasterInfo master, bool enableCloseByTouchOutside) =>
        Announce(master.TitleKey ?? "", master.DescriptionKey ?? "", master.FinishedAt, enableCloseByTouchOutside);
}
