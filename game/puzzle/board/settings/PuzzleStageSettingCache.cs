namespace Brindlecourt;

/// <summary>The stages that there are.</summary>
public static class PuzzleStageSettingCache
{
    /// <summary>The last stage that this player can reach; 0 while no catalogue is loaded.</summary>
    public static int MaxStage { get; set; }
}
