using System.Collections;

namespace Brindlecourt;

/// <summary>Copies the progress to the game server in the background, one copy at a time. Nobody waits for it.</summary>
public sealed class AutoBackupManager : PersistentSingletonBehaviour<AutoBackupManager>
{
    private bool _isSending;

    /// <summary>What every backup sends, also one that the player asks for. Null when the save file cannot be read.</summary>
    public static ApiSchema.BackUp.Request? EncodeUserData() =>
        UserDataAccessorManager.BackupDataAccessor.EncodeUserDataJson(out var version) is not { } data ? null : new()
        {
            user_id = UserDataAccessorManager.ProfileDataAccessor.UserId,
            data = data,
            version = version,
            paid_currency = UserDataAccessorManager.CurrencyDataAccessor.PaidCoin,
            language = PlatformUtility.CountryCode().ToUpperInvariant(),
        };

    /// <summary>Reads the save file inside this call. Does nothing before the login, or while a copy is on its way.</summary>
    public void StartBackup()
    {
        if (!_isSending && UserDataAccessorManager.ProfileDataAccessor.IsLoggedIn)
        {
            StartRoutine(SendBackupApi());
        }
    }

    private IEnumerator SendBackupApi()
    {
        if (EncodeUserData() is not { } backup)
        {
            CloudServicesManager.SendLog("EncodeUserData Fail", "exp", "The save file cannot be read.");
            yield break;
        }

        // A failure counts too, or a server that refuses would be asked again at every login.
        UserDataAccessorManager.BackupDataAccessor.UpdateAutoBackupTime();
        _isSending = true;
        try
        {
            using var request = ApiRequest.Create(Api.ApiType.Backup, backup);
            yield return request.Send();
        }
        finally
        {
            _isSending = false;
        }
    }
}
