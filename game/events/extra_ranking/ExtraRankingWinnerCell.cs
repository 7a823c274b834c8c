namespace Brindlecourt;

/// <summary>The winner of a past extra ranking, with its dates and the way to its list.</summary>
public sealed class ExtraRankingWinnerCell : RankingCell
{
    [FromTemplate] private Label _eventDate = null!;
    [FromTemplate] private Button _detailButton = null!;

    public void UpdateCell(ExtraRankingWinnerCellData winner, Action<ExtraRankingMasterInfo> onDetail)
    {
        UpdateCell(winner.Player, goalIcon: null);
        _eventDate.Text = StringMasterData.Format("UI_EXTRA_WINNER_CELL_DATE", FormatDate(winner.Master.StartedAt), FormatDate(winner.Master.FinishedAt));
        _detailButton.AddSafeClickEvent(() => onDetail(winner.Master));
    }

    private static string FormatDate(int unixTime)
    {
        var date = DateUtility.FromUnixTime(unixTime);
        return StringMasterData.Format("UI_DATE_FORMAT_YMD", date.Year, date.Month, date.Day);
    }
}

/// <summary>Who has won which event.</summary>
public sealed record ExtraRankingWinnerCellData(RankingEventCellData Player, ExtraRankingMasterInfo Master);
