namespace Brindlecourt;

/// <summary>Notes the installation, finished rooms and purchases in the <see cref="EventLog"/>, each under its token.</summary>
public sealed class AttributionEventTracker : Behaviour, IEventTrackerImpl
{
    public const string USER_ID_KEY = "game_user_id";

    /// <summary>A preference, so that progress which is moved in does not count as another installation.</summary>
    public const string INITIAL_EVENT_KEY = "brindlecourt.attribution.install";

    [FromTemplate] private string _installToken = "";
    [FromTemplate] private string _purchaseToken = "";
    [FromTemplate] private List<RoomToken> _roomTokens = [];

    private static string UserId => $"{UserDataAccessorManager.ProfileDataAccessor.UserId}";

    public void InitializeEventTracker() => SendInstallEventIfNeeded();

    public void SendRoomClearEvent(RoomMasterInfo roomMaster)
    {
        if (_roomTokens.Find(room => room.RoomKey == roomMaster.RoomKey) is { } known)
        {
            Track(known.Token, []);
        }
    }

    /// <summary>A stage is too small a step to be a milestone.</summary>
    public void SendPuzzleClearEvent(int stageNo)
    {
    }

    public void SendPurchaseEvent(decimal price, string currencyCode, string transactionId) =>
        Track(_purchaseToken, [new("revenue", (double)price), new("currency", currencyCode), new("transaction_id", transactionId)]);

    private static void Track(string token, EventParameter[] parameters) =>
        EventLog.Write("attribution", token, UserId, [.. parameters, new(USER_ID_KEY, UserId)]);

    private void SendInstallEventIfNeeded()
    {
        if (PlayerPreferences.Get(INITIAL_EVENT_KEY, 0) == 0)
        {
            Track(_installToken, [new("game_user_id_2", UserId)]);
            PlayerPreferences.Set(INITIAL_EVENT_KEY, 1);
        }
    }

    public sealed class RoomToken
    {
        [FromTemplate] private string _roomKey = "";
        [FromTemplate] private string _token = "";

        public string RoomKey => _roomKey;

        public string Token => _token;
    }
}
