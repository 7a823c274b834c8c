using System.Globalization;

namespace Brindlecourt;

/// <summary>Hands out the stage that the player is to play next.</summary>
public static partial class PuzzleStageSettingUtility
{
    public const string STAGE_SETTING_NAME_BASE = "StageSetting";

    public static string GetStageSettingName(int stageNo) => STAGE_SETTING_NAME_BASE + stageNo.ToString(CultureInfo.InvariantCulture);

    /// <summary>-1 when it is no name of a stage, 0 when no number follows.</summary>
    public static int StageSettingNameToNo(string stageSettingName)
    {
        if (!stageSettingName.Contains(STAGE_SETTING_NAME_BASE))
        {
            return -1;
        }

        int.TryParse(stageSettingName.Replace(STAGE_SETTING_NAME_BASE, string.Empty), CultureInfo.InvariantCulture, out var stageNo);
        return stageNo;
    }

    public static bool IsExtraStage() => false;
}
