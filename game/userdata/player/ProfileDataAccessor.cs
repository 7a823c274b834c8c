using R3;

namespace Brindlecourt;

/// <summary>Who the player is to the game server, and what the game remembers about them.</summary>
public sealed class ProfileDataAccessor
{
    public const string USER_ID_IN_PLAYER_PREFERENCE = "__bcuid__";

    private readonly List<string> _bannedTypes = [];
    private readonly UserDataObject<string> _userName = new(UserDataKey.USER_NAME, "");
    private readonly UserDataObject<int> _userId = new(UserDataKey.USER_ID, -1);
    private readonly UserDataObject<string> _password = new(UserDataKey.USER_PASSWORD, "");
    private readonly UserDataObject<string> _inquiryCode = new(UserDataKey.INQUIRY_CODE, "");
    private readonly UserDataObject<int> _createdAt = new(UserDataKey.USER_CREATED_AT, 0);
    private readonly UserDataObject<int> _playSec = new(UserDataKey.USER_PLAY_SEC, 0);
    private readonly UserDataObject<int> _playDays = new(UserDataKey.USER_PLAY_DAYS, 0);
    private readonly SavedTime _lastQuitDate = new(UserDataKey.USER_LAST_QUIT_DATE);
    private readonly UserDataObject<int> _quitDateBeforeAbsence = new(UserDataKey.USER_QUIT_DATE_BEFORE_ABSENCE, 0);
    private readonly UserDataObject<int> _totalPurchasedYen = new(UserDataKey.USER_TOTAL_PURCHASED_YEN, 0);
    private readonly UserDataObject<int> _backupRemind = new(UserDataKey.MANUAL_BACKUP_REMIND, 0);
    private readonly KeySetDataObject _havingProfileIcons = new(UserDataKey.USER_HAVING_PROFILE_ICON);
    private readonly KeySetDataObject _newProfileIcons = new(UserDataKey.USER_NEW_PROFILE_ICONS);
    private readonly UserDataObject<int> _currentProfileIconId = new(UserDataKey.USER_CURRENT_PROFILE_ICON, 0);
    private readonly UserDataObject<string> _language = new(UserDataKey.USER_LANGUAGE, "ja");
    private readonly SavedTime _lastPurchasedAt = new(UserDataKey.USER_LAST_PURCHASED_AT);
    private readonly UserDataObject<int> _ageConfirmed = new(UserDataKey.USER_AGE_CONFIRMED, 0);
    private readonly UserDataObject<int> _confirmedTermsOfServiceVersion =
        new(UserDataKey.USER_CONFIRMED_TERMS_OF_SERVICE_VERSION, 0);
    private readonly UserDataObject<string> _device = new(UserDataKey.USER_DEVICE_INFO, DeviceInfo.Model);
    private readonly UserDataObject<string> _os = new(UserDataKey.USER_OS_INFO, DeviceInfo.SystemName);
    private readonly UserAppVersion _appVersion = new();
    private readonly ReactiveProperty<bool> _hasNewProfileIcon;

    public ProfileDataAccessor()
    {
        _device.Update(DeviceInfo.Model);
        _os.Update(DeviceInfo.SystemName);
        _hasNewProfileIcon = new ReactiveProperty<bool>(_newProfileIcons.Keys.Count > 0);
    }

    public Observable<string> UserNameObservable => _userName.Observable;

    public ReadOnlyReactiveProperty<bool> NewProfileIconObservable => _hasNewProfileIcon;

    public bool IsRegisteredUser => UserId > 0 && Password.Length > 0;

    /// <summary>Whether the game server has let the player in since the program started.</summary>
    public bool IsLoggedIn { get; private set; }

    public bool IsBannedFromRanking => _bannedTypes.Contains("ranking");

    public bool IsBannedFromPurchase => _bannedTypes.Contains("purchase");

    public bool IsEnableToShowShop => !IsBannedFromPurchase && MaintenanceState.EnableIap;

    public bool IsEnableToJoinRanking => !IsBannedFromRanking;

    public bool IsEnableAnalytics => _bannedTypes.Count == 0;

    public string UserName => _userName.Value;

    public string Password => _password.Value;

    /// <summary>"ja" or "en".</summary>
    public string CurrentLanguage => _language.Value;

    public string InquiryCode => _inquiryCode.Value;

    /// <summary>-1 before the registration.</summary>
    public int UserId => _userId.Value;

    /// <summary>One of ten groups by the last digit of the id.</summary>
    public int UserGroupId => UserId < 1 ? 0 : UserId % 10;

    public int PlaySec => _playSec.Value;

    public int PlayDays => _playDays.Value;

    public int LastQuitUnixTime => _lastQuitDate.GetEffectiveTime(ServerTime.UnixTimeNow);

    /// <summary>Then either that date was wrong, or today's is.</summary>
    public bool HasQuitInFuture => _lastQuitDate.Value > ServerTime.UnixTimeNow;

    /// <summary>The quit time that a return after a day or more has overwritten, until its come-back gift is paid or found not due.</summary>
    public int? QuitTimeBeforeAbsence
    {
        get => _quitDateBeforeAbsence.Value == 0 ? null : _quitDateBeforeAbsence.Value;
        set => _quitDateBeforeAbsence.Update(value ?? 0);
    }

    public int CreatedAt => _createdAt.Value;

    public int TotalPurchasedYen => _totalPurchasedYen.Value;

    public int CurrentProfileIconId => _currentProfileIconId.Value;

    public int LastPurchasedUnixTime => _lastPurchasedAt.GetEffectiveTime(ServerTime.UnixTimeNow);

    public int ElapsedSecFromLastPurchase => ServerTime.UnixTimeNow - LastPurchasedUnixTime;

    public int ConfirmedTermsOfServiceVersion => _confirmedTermsOfServiceVersion.Value;

    public bool AgeConfirmed => _ageConfirmed.Value != 0;

    public bool NeedBackupRemind => _backupRemind.Value == 0;

    /// <summary>The item keys of the owned icons, without those that come with a room.</summary>
    public IReadOnlyCollection<string> HavingProfileIcons => _havingProfileIcons.Keys;

    /// <summary>All ids that were registered on this machine, with commas between them; "" before the first.</summary>
    public static string GetUserIdInPlayerPreference() => PlayerPreferences.Get(USER_ID_IN_PLAYER_PREFERENCE, "");

    public static void ResetUserIdInPlayerPreference() => PlayerPreferences.DeleteKey(USER_ID_IN_PLAYER_PREFERENCE);

    public void UpdateLanguage(string language) => _language.Update(language);

    public void UpdateUserName(string newName) => _userName.Update(newName);

    /// <summary>After the game server has registered the player.</summary>
    public void UpdateUserId(int userId, string password, string inquiryCode)
    {
        _userId.Update(userId);
        _password.Update(password);
        _inquiryCode.Update(inquiryCode);
        _createdAt.Update(ServerTime.UnixTimeNow);
        _playSec.Update(0);
        _playDays.Update(0);

        // Whoever left this machine before, it was not this player.
        _lastQuitDate.Update(0);
        QuitTimeBeforeAbsence = null;
        var history = GetUserIdInPlayerPreference();
        PlayerPreferences.Set(USER_ID_IN_PLAYER_PREFERENCE, history.Length == 0 ? $"{userId}" : $"{history},{userId}");
    }

    public void Login() => IsLoggedIn = true;

    public void UpdateBannedTypes(IEnumerable<string> bannedTypes)
    {
        _bannedTypes.Clear();
        _bannedTypes.AddRange(bannedTypes);
    }

    public void AddBannedTypes(string bannedType) => _bannedTypes.Add(bannedType);

    public void UpdateQuitDate(int unixTime) => _lastQuitDate.Update(unixTime);

    public void AddPlaySec(int sec) => _playSec.Update(PlaySec + sec);

    public void IncrementPlayDays() => _playDays.Update(PlayDays + 1);

    public void AddPurchasedYen(int yen)
    {
        _totalPurchasedYen.Update(int.CreateSaturating((long)TotalPurchasedYen + yen));
        _lastPurchasedAt.Update(ServerTime.UnixTimeNow);
    }

    public void ConfirmAgeForInAppPurchase() => _ageConfirmed.Update(1);

    public void UpdateConfirmedTermsOfServiceVersion(int version) => _confirmedTermsOfServiceVersion.Update(version);

    public void FinishBackupRemind() => _backupRemind.Update(ServerTime.UnixTimeNow);

    public bool HasProfileIcon(string profileIconName) => _havingProfileIcons.Contains(profileIconName);

    public bool IsNewProfileIcon(ProfileIconMasterInfo profileIconMaster) => _newProfileIcons.Contains(profileIconMaster.ItemKey);

    public void UpdateCurrentProfileIconId(int iconId) => _currentProfileIconId.Update(iconId);

    public void AddProfileIcon(int profileIconId) =>
        AddProfileIcon(MasterDataAccessor.ProfileIconMasterData.GetInfoByIconId(profileIconId));

    public void AddProfileIcon(string profileIconKey) =>
        AddProfileIcon(MasterDataAccessor.ProfileIconMasterData.GetInfoByDictionary(profileIconKey));

    public void AddProfileIcon(ProfileIconMasterInfo? profileIconMaster)
    {
        if (profileIconMaster is null)
        {
            return;
        }

        // The icon of a room comes with clearing the room.
        if (MasterDataAccessor.RoomMaster.InfoList.All(room => room.ProfileIconId != profileIconMaster.IconId))
        {
            _havingProfileIcons.Add(profileIconMaster.ItemKey);
        }

        _newProfileIcons.Add(profileIconMaster.ItemKey);
        _hasNewProfileIcon.Value = true;
    }

    /// <summary>The player has looked at these.</summary>
    public void RemoveNewProfileIcon(IEnumerable<ProfileIconMasterInfo> profileIconKeys)
    {
        _newProfileIcons.Remove(profileIconKeys.Select(static icon => icon.ItemKey));
        _hasNewProfileIcon.Value = _newProfileIcons.Keys.Count > 0;
    }

    /// <summary>Once at the start: puts right what an older version of the program has left.</summary>
    public void ApplyApplicationUpdateProcessIfNeeded()
    {
        if (!_appVersion.IsApplicationUpdated)
        {
            return;
        }

        if (UserId > 0 && _appVersion.PreviousAppVersion >= new ApplicationVersion("1.2.0"))
        {
            PlayerPreferences.Set(USER_ID_IN_PLAYER_PREFERENCE, $"{UserId}");
        }

        if (_appVersion.PreviousAppVersion < new ApplicationVersion("3.5.0"))
        {
            UserDataAccessorManager.SettingDataAccessor.ChangePowerSavingModeState(false);
        }
    }
}
