/*
 * Finds values in the tables that point at nothing. The constructor gathers the names that the
 * rows hold in each column, and adds the sets of texts, items, pictures and music. Check then
 * walks the same names again and holds them against the links that apply. NamesIn serves both
 * passes, so a value it leaves out is neither a target nor checked. Tables and texts must be read
 * in full beforehand, since the sets are built once.
 */
using System.Collections;
using System.Globalization;

namespace Brindlecourt.Content;

/// <summary>
/// Values of rows that name something else: a text, another row, a picture, a piece of music. Each must lead somewhere.
/// </summary>
internal sealed class TableLinks
{
    private const string Texts = "texts";
    private const string Pictures = "pictures";
    private const string Music = "music";
    private const string Items = "items";

    /// <summary>
    /// Such a string has two uses in the links. As a target it stands for all names in that column,
    /// and as a member it picks the names of that one column to be checked.
    /// </summary>
    private const string Rooms = "RoomMasterData.room_key";
    private const string Stories = "StoryConditionMasterData.story_key";
    private const string Products = "IapMasterData.iap_id";
    private const string Characters = "CharacterMasterData.chara_key";
    private const string Leagues = "RankingEventLeagueMasterData.league_id_int";

    /// <summary>Where a name must stand, and the members of one table or of all that hold such names.</summary>
    private static readonly Link[] Links =
    [
        new(Texts, "title_key", "description_key", "goal_description_key", "clear_key", "name_key", "badge_text_key",
            "badge_comment_key", "bargain_comment_key", "button_text_key", "header_key", "message_key", "text_key"),
        new(Texts, Rooms) { Form = "RoomTitle_{0}" },
        new(Texts, Rooms) { Form = "RoomChapter_{0}" },
        new(Texts, Stories) { Form = "StoryTitle_{0}" },
        new(Texts, "item_id", "item_ids", "free_item_ids", "paid_item_ids") { Form = "ITEM_NAME_{0}" },
        new(Items, "item_id", "item_ids", "free_item_ids", "paid_item_ids"),
        new(Rooms, "room_key", "open_condition_room_key"),
        new(Stories, "story_key", "open_condition_story_keys", "enabled_if_cleared_stories", "disabled_if_cleared_stories",
            "TutorialMasterData.condition_key", "force_open_story_list_condition_story_key", "review_request_story",
            "season_event_open_condition_story_key", "login_bonus_condition_story_key", "video_reward_condition_story_key",
            "daily_bonus_condition_story_key"),
        new(Characters, "characters", "download_character_keys", "character_key"),
        new(Products, "iap_id", "gold_ticket_iap_id", "bank_iap_id"),
        new("SaleMasterData.id", "sale_default_id"),
        new("SpecialSaleItemMasterData.id", "featured_item", "other_items"),
        new("DailyBonusItemMasterData.id", "DailyBonusMasterData.bonus_items"),
        new("ComeBackBonusItemMasterData.id", "ComeBackBonusMasterData.bonus_items"),
        new("LoginBonusMasterData.bonus_id", "bonus_id"),
        new("ContinuousLoginBonusRewardMasterData.bonus_id", "LoginBonusMasterData.bonus_id"),
        new("TotalLoginBonusRewardMasterData.bonus_id", "LoginBonusMasterData.bonus_id"),
        new("BalloonEventMasterData.event_id", "BalloonEventRewardMasterData.event_id"),
        new("RankingEventRewardMasterData.reward_group_id", "RankingEventMasterData.reward_group_id"),
        new("ExtraRankingRewardMasterData.reward_group_id", "ExtraRankingMasterData.reward_group_id"),
        new("QuotaEventRewardMasterData.group_id", "QuotaEventMasterData.reward_group_id"),
        new("SeasonEventRewardMasterData.group_id", "SeasonEventMasterData.reward_group_id"),
        new("SeasonEventClearPointMasterData.group_id", "SeasonEventMasterData.point_group_id"),
        new("SeasonEventBonusTreasureMasterData.group_id", "SeasonEventMasterData.bonus_group_id"),
        new("ContinuousClearBonusMasterData.bonus_group_id", "ContinuousClearEventMasterData.bonus_group_id"),
        new(Leagues, "next_league_id_int", "prev_league_id_int", "RankingEventRewardMasterData.league_id"),
        new("ProfileIconMasterData.icon_id", "clear_profile_icon_id"),
        new(Pictures, "IapMasterData.icon") { Form = "shop/{0}" },
        new(Pictures, "TutorialMasterData.image_name") { Form = "tutorial/{0}" },
        new(Pictures, "ProfileIconMasterData.item_master_key") { Form = "profile/{0}" },
        new(Music, "bgm", "download_bgm_keys"),
    ];

    private readonly IReadOnlyList<SourceTable> _tables;
    /// <summary>
    /// The keys are the four kinds above and "Table.member" for each column with at least one name.
    /// A column without names has no entry, so lookups fall back to an empty set.
    /// </summary>
    private readonly Dictionary<string, HashSet<string>> _known;

    public TableLinks(IReadOnlyList<SourceTable> tables, SourceTexts texts, string contentFolder)
    {
        _tables = tables;
        _known = tables.SelectMany(table => table.Rows.SelectMany(row => NamesIn(table, row)))
            .GroupBy(name => name.Column, name => name.Text)
            .ToDictionary(column => column.Key, column => column.ToHashSet());
        _known[Texts] = [.. texts.Keys];
        // Must follow the grouping, since profile icons count as items too and their names come
        // from a column gathered there.
        _known[Items] = [.. RewardItem.All.Select(static item => item.Key), .. _known.GetValueOrDefault("ProfileIconMasterData.item_master_key", [])];
        _known[Pictures] = [.. FilesIn(Path.Combine(contentFolder, "pictures"), "*.svg")];
        // Music is known by its file name alone, whatever folder it is in, while pictures keep
        // their path below the folder.
        _known[Music] = [.. FilesIn(Path.Combine(contentFolder, "sound"), "*.score").Select(file => file.Split('/')[^1])];
    }

    public void Check(Problems problems)
    {
        foreach (var table in _tables)
        {
            foreach (var row in table.Rows)
            {
                foreach (var name in NamesIn(table, row))
                {
                    // Several links can hold one name. An item_id "x" must be an item and also
                    // have the text "ITEM_NAME_x", so it can bring two problems.
                    foreach (var link in Links.Where(link => link.Holds(name) && !LeadsSomewhere(link, name.Text)))
                    {
                        problems.Add(table.File, row.LineOf(name.Member),
                            $"'{name.Member}' asks for '{link.Format(name.Text)}', which is not among the {link.Target}.");
                    }
                }
            }
        }
    }

    private bool LeadsSomewhere(Link link, string name)
    {
        var known = _known.GetValueOrDefault(link.Target, []);
        var asked = link.Format(name);

        if (known.Contains(asked))
        {
            return true;
        }

        // Nothing is missing among pictures or music of a kind that nobody has begun to make.
        var kind = asked[..(asked.LastIndexOf('/') + 1)];
        // For "shop/coin" the kind is "shop/", so the name is excused until the first picture in
        // that folder exists. A name without a slash has an empty kind, which fits any file, so it
        // is excused only while the whole set is empty. Other targets get no such grace.
        return link.Target is Pictures or Music && !known.Any(file => file.StartsWith(kind, StringComparison.Ordinal));
    }

    /// <summary>All names and numbers of a row. A constant's key says what its value is.</summary>
    private static IEnumerable<Name> NamesIn(SourceTable table, SourceRow row)
    {
        if (row.Value is ConstMasterInfo constant)
        {
            // The key takes the place of the member name, so a constant with the key "bank_iap_id"
            // is checked like a member of that name.
            return [new Name(table.Type.Name, constant.Key, constant.StringValue ?? $"{constant.IntValue}")];
        }

        var members = table.Members;
        // With any other timing condition_key is left out, or it would be looked up among the
        // stories.
        if (row.Value is TutorialMasterInfo { Timing: not TutorialMasterInfo.TimingFlag.AfterStory })
        {
            members = members.Where(member => member.Name != "condition_key");
        }

        // An empty text and -1 are passed over, while 0 is looked up. Null, booleans and enum
        // values match neither pattern and drop out too. A list gives one name for each element
        // that passes. Only the first language's row is read.
        return
            from member in members
            let value = member.Get!(row.Value)
            from text in value is IEnumerable list and not string ? list.Cast<object>() : [value]
            where text is string and not "" or int and not -1
            select new Name(table.Type.Name, member.Name, $"{text}");
    }

    private static IEnumerable<string> FilesIn(string folder, string pattern) =>
        !Directory.Exists(folder) ? [] : Directory.EnumerateFiles(folder, pattern, SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/'));

    private readonly record struct Name(string Table, string Member, string Text)
    {
        public string Column => $"{Table}.{Member}";
    }

    private sealed record Link(string Target, params string[] Members)
    {
        public string Form { get; init; } = "{0}";

        /// <summary>
        /// A bare member name matches in all tables, "Table.member" in just one.
        /// </summary>
        public bool Holds(Name name) => Members.Contains(name.Member) || Members.Contains(name.Column);

        /// <summary>
        /// Pictures are asked for in lower case: "Gold" as an icon of IapMasterData becomes
        /// "shop/gold". The lookup heeds case, so the file's name must be lower-case too.
        /// </summary>
        public string Format(string name) =>
            string.Format(CultureInfo.InvariantCulture, Form, Target == Pictures ? name.ToLowerInvariant() : name);
    }
}
