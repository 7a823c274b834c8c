namespace Brindlecourt.Tests;

public sealed class ProfileDataAccessorTests : IDisposable
{
    private readonly string _version = DeviceInfo.ApplicationVersion;
    private readonly TestTables _tables = new();
    private readonly TestSave _save = new();

    private static ProfileDataAccessor Profile => UserDataAccessorManager.ProfileDataAccessor;

    public void Dispose()
    {
        DeviceInfo.ApplicationVersion = _version;
        _save.Dispose();
        _tables.Dispose();
    }

    [Fact]
    public void A_player_is_registered_with_an_id_and_a_password()
    {
        Assert.Equal((-1, 0, "ja"), (Profile.UserId, Profile.UserGroupId, Profile.CurrentLanguage));
        Assert.False(Profile.IsRegisteredUser);

        Profile.AddPlaySec(5);
        Profile.UpdateUserId(1234, "secret", "A-1");
        _save.Restart();
        Assert.True(Profile.IsRegisteredUser);
        Assert.Equal((1234, 4, 0), (Profile.UserId, Profile.UserGroupId, Profile.PlaySec));
        Assert.Equal(ServerTime.UnixTimeNow, Profile.CreatedAt);
        Profile.UpdateUserId(99, "other", "A-2");
        Assert.Equal("1234,99", ProfileDataAccessor.GetUserIdInPlayerPreference());
    }

    [Fact]
    public void The_server_can_bar_a_player_from_parts_of_the_game()
    {
        Profile.AddBannedTypes("purchase");
        Assert.Equal((false, true, false), (Profile.IsEnableToShowShop, Profile.IsEnableToJoinRanking, Profile.IsEnableAnalytics));
        Profile.UpdateBannedTypes(["ranking"]);
        Assert.Equal((true, false, false), (Profile.IsEnableToShowShop, Profile.IsEnableToJoinRanking, Profile.IsEnableAnalytics));
        Profile.UpdateBannedTypes([]);
        Assert.True(Profile.IsEnableAnalytics);
    }

    [Theory]
    [InlineData("1.1.9", "3.6.0", 8, "5,8", false)]
    [InlineData("3.4.0", "3.6.0", 8, "8", false)]
    [InlineData("3.4.0", "3.6.0", -1, "5,8", false)]
    [InlineData("3.5.0", "3.6.0", 8, "8", true)]
    [InlineData("3.6.0", "3.6.0", 8, "5,8", true)]
    public void An_update_puts_old_data_right_once(string before, string now, int userId, string history, bool savesPower)
    {
        DeviceInfo.ApplicationVersion = now;
        PlayerPreferences.Set(ProfileDataAccessor.USER_ID_IN_PLAYER_PREFERENCE, "5,8");
        TestSave.Put(SaveFile.FilePath, $$"""{"UserAppVersion":"{{before}}","UserId":{{userId}},"PowerSavingModeSetting":2}""");
        _save.Restart();
        Profile.ApplyApplicationUpdateProcessIfNeeded();
        Assert.Equal(history, ProfileDataAccessor.GetUserIdInPlayerPreference());
        Assert.Equal(savesPower, UserDataAccessorManager.SettingDataAccessor.IsPowerSavingMode());

        PlayerPreferences.Set(ProfileDataAccessor.USER_ID_IN_PLAYER_PREFERENCE, "5,8");
        _save.Restart();
        Profile.ApplyApplicationUpdateProcessIfNeeded();
        Assert.Equal("5,8", ProfileDataAccessor.GetUserIdInPlayerPreference());
    }

    [Fact]
    public void The_icon_of_a_room_is_new_but_not_among_the_owned()
    {
        TestTables.BuildIn("ProfileIconMasterData.bytes", """
            [{"item_master_key":"PROFILE_ICON_CAT","icon_id":1},{"item_master_key":"PROFILE_ICON_HALL","icon_id":2}]
            """);
        TestTables.BuildIn("RoomMasterData_ja.bytes", """[{"room_key":"hall","clear_profile_icon_id":2}]""");
        TestSave.Put(SaveFile.FilePath, """{"UserHavingProfileIcons":" PROFILE_ICON_DOG , "}""");
        _save.Restart();

        Profile.AddProfileIcon("PROFILE_ICON_CAT");
        Profile.AddProfileIcon(2);
        Profile.AddProfileIcon(3);
        _save.Restart();
        Assert.Equal(["PROFILE_ICON_DOG", "PROFILE_ICON_CAT"], Profile.HavingProfileIcons);
        Assert.Contains("\"PROFILE_ICON_DOG,PROFILE_ICON_CAT\"", TestSave.Text);

        var icons = MasterDataAccessor.ProfileIconMasterData.InfoList;
        Assert.True(Profile.IsNewProfileIcon(icons[1]));
        Profile.RemoveNewProfileIcon([icons[1]]);
        Assert.True(Profile.NewProfileIconObservable.CurrentValue);
        Profile.RemoveNewProfileIcon([icons[0]]);
        Assert.False(Profile.NewProfileIconObservable.CurrentValue);
    }
}
