namespace Brindlecourt.Tests;

public sealed class StoryProgressTests : IDisposable
{
    private readonly TestTables _tables = new();
    private readonly TestSave _save = new();

    public StoryProgressTests()
    {
        TestTables.BuildIn("StoryConditionMasterData.bytes", """
            [{"story_key":"a0","room_key":"a","costs":[0]},
             {"story_key":"a1","room_key":"a","costs":[30,50],"total_steps":3},
             {"story_key":"a2","room_key":"a","costs":[30,50],"total_steps":2},
             {"story_key":"a3","room_key":"a","costs":[1],"open_condition_story_keys":["a1","a2"]},
             {"story_key":"b0","room_key":"b","costs":[0]}]
            """);
        TestTables.BuildIn("StoryRewardMasterData.bytes", """
            [{"id":"1","room_key":"a","progress":50},{"id":"2","room_key":"a","progress":100}]
            """);
        TestTables.BuildIn(
            MasterDataPath.GetLocalizedMasterFileName(typeof(RoomMasterData), "ja"),
            """[{"room_key":"a"},{"room_key":"b","open_condition_room_key":"a"}]""");
        TestTables.BuildIn("ConstMasterData.bytes", """[{"key":"story_cost_group_a_user_id","value_int":5}]""");
    }

    private static StoryProgressDataAccessor Progress => UserDataAccessorManager.StoryProgressDataAccessor;

    private static MyRoomDataAccessor MyRoom => UserDataAccessorManager.MyRoomDataAccessor;

    public void Dispose()
    {
        _save.Dispose();
        _tables.Dispose();
    }

    [Theory]
    [InlineData("", "", "a0", 0f)]
    [InlineData("a0", "a1 a2", null, 0f)]
    [InlineData("a0 a2", "a1", null, 1f / 3)]
    [InlineData("a0 a1 a2", "a3", null, 2f / 3)]
    [InlineData("a0 a1 a2 a3", "", null, 1f)] // the next room is not open yet
    public void The_list_offers_what_is_open_once_the_free_story_is_told(string told, string offered, string? free, float progress)
    {
        Array.ForEach(told.Split(' ', StringSplitOptions.RemoveEmptyEntries), Progress.FinishStory);

        Assert.Equal(offered, string.Join(' ', Progress.GetCurrentDisplayingStories().Select(story => story.StoryKey)));
        Assert.Equal(free, Progress.GetUnconditionalStoryKeyNotRead()?.StoryKey);
        Assert.Equal(progress, Progress.CalcRoomProgress("a"));
    }

    [Fact]
    public void The_last_step_finishes_a_story_and_leaves_it_to_be_ticked_off()
    {
        Progress.AddStoryProgress("a2");
        Assert.False(Progress.IsStoryFinished("a2"));
        Assert.Equal("", Progress.JustFinishedStoryKey);

        Progress.AddStoryProgress("a2");
        _save.Restart();
        Assert.True(Progress.IsStoryFinished("a2"));
        Assert.Equal("a2", Progress.JustFinishedStoryKey);

        Progress.FinishStory("a0");
        Assert.Equal("", Progress.JustFinishedStoryKey);
    }

    [Theory]
    [InlineData(15, 50)]
    [InlineData(14, 30)]
    [InlineData(-7, 30)]
    public void The_user_id_decides_the_price(int userId, int cost)
    {
        Progress.InitializeCostGroup(userId);
        Assert.Equal(cost, Progress.CalcStoryCost(MasterDataAccessor.StoryConditionMaster.GetInfo("a1")!));
        Assert.Equal(1, Progress.CalcStoryCost(MasterDataAccessor.StoryConditionMaster.GetInfo("a3")!));
        Assert.Equal(1000, Progress.CalcStoryCost(new StoryConditionMasterInfo()));
    }

    [Fact]
    public void Dearer_steps_are_made_good_only_once()
    {
        Progress.UpdateStoryCostGroup(1);
        Progress.FinishStory("a0");
        Progress.FinishStory("a1");
        Progress.AddStoryProgress("a2");
        Assert.Equal(80, Progress.CalcStoryCostCompensation(0));

        Progress.UpdateStoryCostGroupToDefault();
        Assert.Equal(0, Progress.StoryCostGroup);
        Progress.UpdateStoryCostGroup(1);
        Assert.Equal(20, Progress.CalcStoryCostCompensation(0));
    }

    [Fact]
    public void A_room_whose_rewards_are_received_calls_to_the_mansion_until_the_next_one_is_open()
    {
        var rewards = MasterDataAccessor.StoryRewardMaster.GetRewards("a");
        Array.ForEach(["a0", "a1", "a2", "a3"], Progress.FinishStory);
        Progress.AddRewardFlag(rewards[0]);
        Assert.False(Progress.NeedToGoToMansion());

        Progress.AddRewardFlag(rewards[1]);
        _save.Restart();
        Assert.True(Progress.NeedToGoToMansion());

        Progress.SetRoomClearAnimationPlayed("a");
        Progress.SetRoomUnlockAnimationPlayed("a");
        Assert.Equal("b0", Progress.GetUnconditionalStoryKeyNotRead()?.StoryKey);
        Assert.True(Progress.NeedToGoToMansion());

        Progress.SetRoomUnlockAnimationPlayed("b");
        Assert.False(Progress.NeedToGoToMansion());
    }

    [Fact]
    public void Only_another_look_makes_the_photograph_out_of_date()
    {
        MyRoom.UpdateModifiedFlag("a", false);
        MyRoom.SetRoomObjectVariation("a", "rug", 0);
        Assert.False(MyRoom.IsRoomModified("a"));
        Assert.True(MyRoom.TryGetRoomObjectVariation("a", "rug", out _));

        MyRoom.SetRoomObjectVariation("a", "rug", 2);
        _save.Restart();
        MyRoom.TryGetRoomObjectVariation("a", "rug", out var look);
        Assert.Equal(2, look);
        Assert.True(MyRoom.IsRoomModified("a"));
        Assert.Contains("\"MyRoomObj_a_rug_Variation\":2", TestSave.Text);
    }

    [Fact]
    public void Asking_writes_nothing()
    {
        _ = (Progress, MyRoom);
        var before = TestSave.Text;

        Assert.False(Progress.IsStoryFinished("a1"));
        Assert.False(Progress.IsReceivedAllReward("a"));
        Assert.True(Progress.IsRoomUnlockAnimationPlayed("a"));
        Assert.False(Progress.IsRoomUnlockAnimationPlayed("b"));
        Assert.False(MyRoom.TryGetRoomObjectVariation("a", "rug", out _));
        Assert.True(MyRoom.IsRoomModified("a"));
        Assert.Equal(before, TestSave.Text);
    }
}
