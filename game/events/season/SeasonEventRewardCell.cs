namespace Brindlecourt;

/// <summary>One level of a season: its badge between the free and the paid reward.</summary>
public sealed class SeasonEventRewardCell : Behaviour
{
    [FromTemplate] private SeasonEventRewardIcon _freeItem = null!;
    [FromTemplate] private SeasonEventRewardIcon _paidItem = null!;
    [FromTemplate] private Label _level = null!;
    [FromTemplate] private SeasonEventLevelIcon _levelIcon = null!;

    public SeasonEventRewardIcon FreeReward => _freeItem;

    public SeasonEventRewardIcon PaidReward => _paidItem;

    public void UpdateLevel(int level, SeasonEventLevelIconType iconType)
    {
        _level.Text = level == 0 ? StringMasterData.Get("UI_SEASON_EVENT_LEVEL0") : $"{level}";
        _levelIcon.UpdateIcon(iconType);
    }
}
