/*
 * Checks one table by itself, once all its rows are read. Check first runs the tests that compare
 * rows with each other, for unique values, season levels and rising numbers, and then looks at
 * each row alone. The tests run on every table and pass over rows of types they do not concern.
 * They change nothing and only add to Problems, so one row can be reported by several of them.
 */
using System.Collections;

namespace Brindlecourt.Content;

/// <summary>What the game relies on within a table.</summary>
internal sealed class TableRules(SourceTable table, Problems problems)
{
    private const string NumberAdvice = "The id must be a decimal number, and the '_int' beside it the same number.";

    public void Check()
    {
        CheckUnique("key", row => row.Value.Key);
        // Gives null in tables of another type, and CheckUnique passes over null, so the test does
        // nothing there.
        CheckUnique("icon_id", row => (row.Value as ProfileIconMasterInfo)?.IconId);
        CheckLevels();
        CheckOrder();
        foreach (var row in table.Rows)
        {
            if (FindFault(row) is { } advice)
            {
                problems.Add(table.File, row.Line, advice);
            }

            CheckItems(row);
        }
    }

    /// <summary>
    /// The first arm that fits wins, so a row gets at most one of these faults, and a missing key
    /// is caught before the arms that compare it. Ids are compared as written: the id 7 needs the
    /// key "7", and "07" is refused.
    /// </summary>
    private static string? FindFault(SourceRow row) => row.Value switch
    {
        { Key: null or "" } => "A row needs a key.",
        RankingEventMasterInfo info when info.Key != $"{info.EventId}" => NumberAdvice,
        ExtraRankingMasterInfo info when info.Key != $"{info.EventId}" => NumberAdvice,
        RankingEventLeagueMasterInfo league when league.Key != $"{league.LeagueId}" => NumberAdvice,
        SaleMasterInfo sale when !sale.SaleId.All(char.IsAsciiDigit) => "The id of a sale must be a decimal number.",
        RoomMasterInfo room when room.RoomKey.Contains('_') => "A room key has no '_', for names of files are split there.",
        StoryConditionMasterInfo { Costs.Count: 0 } => "Without costs a step takes 1000 stars. A free one has the costs [0].",
        InhibitedWordMasterInfo { Word: var word } when word != word.Trim().ToLowerInvariant() =>
            "A forbidden word must be lower-case, with no space at its ends, or it is never found.",
        ConstMasterInfo when row.MemberLines.ContainsKey("value_int") == row.MemberLines.ContainsKey("value_string") =>
            "A constant has either a 'value_int' or a 'value_string'.",
        ABTestMasterInfo test when test.UserIdGroup < 1 || test.UserIdGroup > test.GroupCount =>
            "'user_id_group' must be a number from 1 to 'group_count'.",
        SeasonEventMasterInfo { RequiredBonusScore: < 1 } => "'required_bonus_score' must be at least 1, or treasures would cost nothing.",
        BalloonEventRewardMasterInfo { Stage: < 1 } => "A reward of stage 0 is never given. The first possible stage is 1.",
        IMasterDataPeriod period when period.StartedAt >= period.FinishedAt => "The end must be later than the start.",
        _ => null,
    };

    /// <summary>A number that rises within a group, in tables whose readers stop at the first or last row that fits.</summary>
    private static (object Group, int Number)? FindRisingNumber(IMasterDataKey row) => row switch
    {
        SeasonEventRewardMasterInfo level => (level.GroupId, level.RequiredPoint),
        SeasonEventClearPointMasterInfo point => ((point.GroupId, point.StageType), point.TryCount),
        QuotaEventRewardMasterInfo reward => (reward.GroupId, reward.GoalCount),
        _ => null,
    };

    private void CheckUnique(string name, Func<SourceRow, object?> valueOf)
    {
        var first = new Dictionary<object, int>();
        foreach (var row in table.Rows)
        {
            // Only the first row with a value is remembered, so all later ones point back to it.
            if (valueOf(row) is { } value && !first.TryAdd(value, row.Line))
            {
                problems.Add(table.File, row.Line, $"The {name} '{value}' belongs to line {first[value]} already.");
            }
        }
    }

    private void CheckLevels()
    {
        // The level each group expects next, starting from 0. Groups are counted apart, so their
        // rows may be mixed.
        var next = new Dictionary<int, int>();
        foreach (var row in table.Rows)
        {
            if (row.Value is not SeasonEventRewardMasterInfo level)
            {
                return;
            }

            var expected = next.GetValueOrDefault(level.GroupId);
            if (level.Level != expected || (expected == 0 && level.RequiredPoint != 0))
            {
                problems.Add(table.File, row.Line, "The levels of a season are 0, 1, 2 and so on, and level 0 needs 0 points.");
            }

            // Counts the rows of the group, whatever level they state. With levels 0, 2, 2 only
            // the second row is reported, since the third is expected to be 2.
            next[level.GroupId] = expected + 1;
        }
    }

    private void CheckOrder()
    {
        var last = new Dictionary<object, int>();
        foreach (var row in table.Rows)
        {
            // All rows of a table are created from one type, so the first without such a number
            // ends the check.
            if (FindRisingNumber(row.Value) is not var (group, number))
            {
                return;
            }

            if (last.TryGetValue(group, out var before) && number <= before)
            {
                problems.Add(table.File, row.Line, $"{number} follows {before}, but the numbers of a group must rise.");
            }

            // Set even after a fault, so the next row is measured against its neighbour: 10, 5, 7
            // brings one problem, at 5. Equal numbers are a fault too.
            last[group] = number;
        }
    }

    private void CheckItems(SourceRow row)
    {
        foreach (var ids in table.Members.Where(member => member.Name.EndsWith("item_ids", StringComparison.Ordinal)))
        {
            // "free_item_ids" goes with "free_item_counts". Single throws if there is no such
            // member, so a row type with a new list of ids needs the counts beside it.
            var countsName = ids.Name.Replace("_ids", "_counts", StringComparison.Ordinal);
            var counts = table.Members.Single(member => member.Name == countsName);
            if (((ICollection)ids.Get!(row.Value)!).Count != ((ICollection)counts.Get!(row.Value)!).Count)
            {
                problems.Add(table.File, row.LineOf(ids.Name), $"'{ids.Name}' and '{countsName}' must have the same length.");
            }
        }
    }
}
