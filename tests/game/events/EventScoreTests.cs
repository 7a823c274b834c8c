namespace Brindlecourt.Tests;

public sealed class EventScoreTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_clear_adds_to_season_and_rankings_also_when_the_program_ends_before_the_celebration(bool quits)
    {
        using var stage = new TestStage(moves: 3);
        stage.Game.Server.Now = new DateTimeOffset(2026, 12, 22, 0, 0, 0, TimeSpan.Zero);
        stage.Game.LogIn();
        TestStage.PuzzleData.IncreaseCurrentStageNo(PuzzleStageSettingCache.MaxStage);
        var season = UserDataAccessorManager.SeasonEventDataAccessor;
        var fair = UserDataAccessorManager.RankingEventDataAccessor;
        var prize = UserDataAccessorManager.ExtraRankingDataAccessor;
        season.StartEventIfNeeded(ServerTime.UnixTimeNow);
        fair.JoinRanking("1", groupId: 1);
        fair.UpdateRank(12);
        prize.JoinRanking(MasterDataAccessor.ExtraRankingMasterData.InfoList[0]);

        stage.Begin().Match(row: 0);
        if (quits)
        {
            stage.WaitUntil(static () => World.Find<PuzzleClearProducer>() is not null);
            stage.World.Quit();
        }
        else
        {
            stage.TapUntil(static () => Scenes.CurrentName == SceneName.MyRoom);
        }

        Assert.Equal((10, 3, 2), (season.CurrentScore, fair.CurrentScore, prize.CurrentScore));
        Assert.Equal(quits ? 0 : 2, CountUploads());
        if (quits)
        {
            stage.Game.Restart();
            stage.Game.LogIn();
            stage.Game.GoTo(SceneName.MyRoom);
            Assert.Equal(2, CountUploads());
        }
        else
        {
            var record = TestCalendar.ParametersOf("finished_puzzle");
            Assert.Equal((1, 12, 0), ((int)record["league_id"]!, (int)record["current_rank"]!, (int)record["current_consecutive_clear_num"]!));
            Assert.InRange((int)record["time_until_timeup"]! - (fair.CurrentEventMaster!.FinishedAt - ServerTime.UnixTimeNow), 0, 30);
        }

        int CountUploads() => stage.Game.Server.Requests.Count(static request => request.Contains("_ranking/update", StringComparison.Ordinal));
    }
}
