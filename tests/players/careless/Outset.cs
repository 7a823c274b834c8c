/*
 * Prepares the save a careless game starts from. The seed picks the part of the game, and the dice
 * pick language, date, stage and belongings. Unless the player is new, Begin first makes a friend,
 * sends that progress to the server for a moving code, deletes it, and then makes the player's own
 * save and restarts the program. MakePlayer fills a save through the shared accessors, with
 * TellStories for the rooms and JoinEvents for the events. The order of the draws belongs to the
 * seed: a draw added in between changes all that follow.
 */
using System.Globalization;

namespace Brindlecourt.Players;

/// <summary>
/// Where a careless game begins: a new player, or a save from early, midway, late or after the end. Hearts, coins and events are
/// often a step short of something, for a few minutes of play would seldom get there.
/// </summary>
internal sealed class Outset(int seed, Dice dice)
{
    /// <summary>
    /// Seven seeds in a row meet each entry once; seed 10 takes the fourth, stages 71 to 150.
    /// Expects a seed of zero or more.
    /// </summary>
    private static readonly (string Name, int FirstStage, int LastStage)[] Parts =
        [("new", 1, 1), ("early", 2, 12), ("midway", 26, 70), ("midway", 71, 150), ("late", 186, 190), ("after the end", 191, 191), ("early", 8, 35)];

    /// <summary>In the weeks of the fair, the order book and the tower; with the balloon and Attic Finds; on the last day of a month.</summary>
    private static readonly string[] Days =
        ["2027-01-12", "2027-01-16", "2027-01-17", "2027-01-20", "2027-01-23", "2027-01-27", "2027-01-31", "2027-02-09", "2027-03-31", "2027-04-16"];

    private readonly (string Name, int FirstStage, int LastStage) _part = Parts[seed % Parts.Length];
    private readonly string _language = dice.OneOf("en", "ja");
    /// <summary>
    /// Read as UTC, and at most 20 hours are added, so the day stays the one in the list.
    /// </summary>
    private readonly DateTimeOffset _date =
        DateTimeOffset.Parse(dice.OneOf(Days), CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal).AddHours(dice.Between(1, 20));

    /// <summary>
    /// Stays 1 for a new player, for whom no save is made.
    /// </summary>
    private int _stageNo = 1;

    /// <summary>Of a prepared save. The server makes its player at the first login.</summary>
    public int UserId { get; } = 100_000_000 + seed;

    /// <summary>Another player, whose progress waits on the server.</summary>
    public (int UserId, string Code) Friend { get; private set; } = (300_000_000 + seed, "UNKNOWN");

    /// <summary>It goes for what the save has left a step short.</summary>
    public Errand FirstErrand { get; private set; } = Errand.Stage;

    private static int Now => ServerTime.UnixTimeNow;

    /// <summary>
    /// A new player skips all the preparation: the friend's code stays UNKNOWN and the first errand
    /// stays Stage.
    /// </summary>
    public Session Begin()
    {
        var session = new Session(seed, _date, _language);
        if (_part.FirstStage > 1)
        {
            MakePlayer(Friend.UserId, dice.Between(2, 190));
            // The code has to be fetched while the friend's data are still the loaded ones, before
            // they are deleted.
            Friend = (Friend.UserId, FetchMovingCode(session));
            // MakePlayer adds stages, coins and stars to what is there, so the second player needs
            // an empty save.
            UserDataAccessorManager.DeleteUserData();
            // Made last, because each MakePlayer sets FirstErrand anew and the player's own has to
            // remain.
            MakePlayer(UserId, _stageNo = dice.Between(_part.FirstStage, _part.LastStage));
            session.KillAndStart(TimeSpan.Zero);
        }

        return session;
    }

    public override string ToString() => $"{_part.Name} (stage {_stageNo}, {_date:yyyy-MM-dd}, {_language})";

    private static string FetchMovingCode(Session session)
    {
        var request = new ApiSchema.CreateMigrationCode.Request { user_id = UserDataAccessorManager.ProfileDataAccessor.UserId };
        session.Game.LogIn();
        // The backup goes up before the code is asked for, so that there is progress on the server
        // for the code to lead to.
        session.Game.Send(ApiRequest.Create(Api.ApiType.Backup, AutoBackupManager.EncodeUserData()!));
        return session.Game.Send(ApiRequest.Create(Api.ApiType.CreateMigrationCode, request))
            .DeserializeResponse<ApiSchema.CreateMigrationCode.Response>()!.migration_code!;
    }

    private void MakePlayer(int userId, int stageNo) => SaveFileCache.SaveTogether(() =>
    {
        var profile = UserDataAccessorManager.ProfileDataAccessor;
        // The id is also written as 32 hexadecimal digits, so 100000001 ends in 5f5e101 after
        // zeros. Ids that differ by seed keep these texts apart too.
        profile.UpdateUserId(userId, $"{userId:x32}", $"{userId}");
        profile.UpdateLanguage(_language);
        profile.UpdateUserName("Jo");
        profile.UpdateConfirmedTermsOfServiceVersion(TermsOfServiceConfirmDialog.CurrentVersion);
        // Last quit today, yesterday or nine days ago, with yesterday as likely as the other two
        // together.
        profile.UpdateQuitDate(Now - (dice.OneOf(0, 1, 1, 9) * 86400));
        UserDataAccessorManager.ABTestDataAccessor.RegisterTestGroup(Now, userId);
        UserDataAccessorManager.PuzzleDataAccessor.IncreaseCurrentStageNo(stageNo - 1);
        for (var tries = dice.OneOf(0, 3); tries > 0; tries--)
        {
            UserDataAccessorManager.PuzzleDataAccessor.IncreaseTriedNum();
        }

        if (dice.Percent(80))
        {
            profile.FinishBackupRemind();
        }

        RewardUtility.AddRewards(["COIN", "PAID_COIN", "STAR"], [dice.OneOf(0, 450, 3000, 20000), dice.OneOf(0, 500), dice.OneOf(0, 3, 30)]);
        UserDataAccessorManager.StaminaDataAccessor.ConsumePuzzleLife(dice.OneOf(0, 0, 4, 5));
        foreach (var type in Enum.GetValues<PuzzleSubItemType>())
        {
            UserDataAccessorManager.ItemPossessionNumDataAccessor.ConsumeSubItem(type, dice.OneOf(0, 2));
        }

        UserDataAccessorManager.ItemPossessionNumDataAccessor.ConsumeSupportItem(dice.OneOf(Enum.GetValues<PuzzleSupportItemTypes>()), 2);

        var tray = UserDataAccessorManager.LoginBonusDataAccessor;
        tray.StartLoginBonus(Now, MasterDataAccessor.LoginBonusMasterData.GetCurrentBonus(Now));
        // After 0, 4 or 29 receipts, the next one is the first, the fifth or the thirtieth.
        for (var days = dice.OneOf(0, 4, 29); days > 0; days--)
        {
            tray.ReceiveTotalLoginBonus();
        }

        TellStories(stageNo);
        JoinEvents(stageNo);
    });

    /// <summary>As far as the stars of so many stages reach; every other player stands just before the end of that room.</summary>
    private void TellStories(int stageNo)
    {
        var (stories, progress) = (MasterDataAccessor.StoryConditionMaster.InfoList, UserDataAccessorManager.StoryProgressDataAccessor);
        var stars = stageNo - 1;
        // The condition itself pays for each story and stops at the first that the stars do not
        // cover. With 11 stars and costs of 3, 4 and 5, the rest goes 8, 4, -1, and two stories
        // are told. At least one is told even when the stars reach none.
        var told = Math.Max(1, stories.TakeWhile(story => (stars -= story.TotalSteps * progress.CalcStoryCost(story)) >= 0).Count());
        if (dice.Percent(50))
        {
            // The index counts from zero, so used as a number it leaves out just the last story of
            // the room. If a room holds the stories 4 to 8 and six were told, it becomes 8, and
            // the stories 0 to 7 are told.
            told = stories.Index().Last(story => story.Item.RoomKey == stories[told - 1].RoomKey).Index;
        }

        foreach (var story in stories.Take(told))
        {
            progress.FinishStory(story.StoryKey);
            progress.SetRoomUnlockAnimationPlayed(story.RoomKey);
            // The last call counts, so the player stands in the room of the last story told.
            UserDataAccessorManager.MyRoomDataAccessor.ChangeCurrentRoom(story.RoomKey);
        }

        progress.ClearJustFinishedStory();
        foreach (var room in MasterDataAccessor.RoomMaster.InfoList.Select(static room => room.RoomKey))
        {
            // Progress comes as a fraction, while the rewards state theirs in percent. Rewards
            // already reached are only flagged here; their goods are not added.
            var percent = progress.CalcRoomProgress(room) * 100f;
            MasterDataAccessor.StoryRewardMaster.GetRewards(room)
                .Where(reward => reward.Progress <= percent).ToList().ForEach(progress.AddRewardFlag);
            if (progress.IsAllRoomStoriesCleared(room))
            {
                progress.SetRoomClearAnimationPlayed(room);
            }
        }
    }

    private void JoinEvents(int stageNo)
    {
        FirstErrand = dice.OneOf(Errand.Stage, Errand.Stage, Errand.Season);
        var season = UserDataAccessorManager.SeasonEventDataAccessor;
        // The dice are thrown only when the event is unlocked, and the event is started only when
        // they agree, so the number of draws depends on the save.
        if (season.IsEventUnlocked() && dice.Percent(70) && season.StartEventIfNeeded(Now))
        {
            var lastPoints = MasterDataAccessor.SeasonEventRewardMasterData.FindRewards(season.CurrentEventMaster!.RewardGroupId)![^1].RequiredPoint;
            // One point short of the last reward is as likely as the other three scores put
            // together two by two: 2 in 5, against 1 in 5 for each of them.
            season.AddScore(dice.OneOf(39, 199, lastPoints - 1, lastPoints - 1, lastPoints + 250));
        }

        var order = UserDataAccessorManager.QuotaEventDataAccessor;
        if (order.IsEventUnlocked() && dice.Percent(70) && order.StartEventIfNeeded(Now))
        {
            var ladder = QuotaEventUtil.GetLadder(order.CurrentEventMaster!);
            // Always one short of a goal: half the time the last of the ladder, otherwise any of
            // them, the last included.
            order.AddScore((dice.Percent(50) ? ladder[^1] : dice.OneOf(ladder)).GoalCount - 1);
        }

        var fair = UserDataAccessorManager.RankingEventDataAccessor;
        if (fair.GetCurrentRankingEventState(Now) == RankingEventDataAccessor.State.NotStarted && dice.Percent(70)
            && fair.StartNewEventIfNeeded(Now, _language))
        {
            // Exactly at one or a hundred times the goal, or one short of it. A goal of 50 gives
            // 50, 49, 5000 or 4999.
            fair.AddScore((fair.CurrentEventMaster!.GoalCount * dice.OneOf(1, 100)) - dice.OneOf(0, 1));
        }

        var balloon = UserDataAccessorManager.BalloonEventDataAccessor;
        if (stageNo > 25 && dice.Percent(50) && MasterDataAccessor.BalloonEventMasterData.InfoList.FindCurrent(Now) is { } flight)
        {
            // Overrides the errand drawn above, since the flight has been started for this player.
            FirstErrand = Errand.Balloon;
            balloon.StartEvent(flight);
            // None, three, all but one or all of the flight's stages are cleared, and below, half
            // the time no life is lost, otherwise all but one or all.
            for (var clears = dice.OneOf(0, 3, flight.StageCount - 1, flight.StageCount); clears > 0; clears--)
            {
                balloon.IncrementContinuousClearCount();
            }

            for (var failures = dice.OneOf(0, 0, flight.Life - 1, flight.Life); failures > 0; failures--)
            {
                balloon.FailPuzzle();
            }
        }

        var tin = UserDataAccessorManager.BankDataAccessor;
        if (tin.UpdateCurrentState() == ScheduledDataAccessorBase.ScheduleState.GotReadyButNotOpened && dice.Percent(70))
        {
            tin.OpenNextTerm();
            // Empty, just enough to be received, or one coin below the maximum.
            tin.AddCoinToBank(dice.OneOf(0, BankDataAccessor.MinReceivable, BankDataAccessor.MaxAmount - 1));
        }
    }
}
