using R3;
using PresentData = Brindlecourt.ApiSchema.Definition.PresentData;

namespace Brindlecourt;

/// <summary>Which of the server's presents are meant for this player, and which of them are still to be claimed.</summary>
public sealed class PresentDataAccessor
{
    public const int PRESENT_CHECK_INTERVAL = 6 * 60 * 60;

    private readonly PresentReceiveHistoryData _historyData = new();
    private readonly ReactiveProperty<bool> _hasPresents = new(false);
    private int _lastUpdatedAt;

    public PresentReceiveHistoryData ReceiveHistoryData => _historyData;

    /// <summary>As of the last list; false until there was one.</summary>
    public ReadOnlyReactiveProperty<bool> HasPresents => _hasPresents;

    public bool NeedCheckPresent => ServerTime.UnixTimeNow - _lastUpdatedAt > PRESENT_CHECK_INTERVAL;

    public static ApiRequest CreateRequest() => ApiRequest.Create(
        Api.ApiType.GetPresent, new Dictionary<string, object?> { ["language"] = UserDataAccessorManager.ProfileDataAccessor.CurrentLanguage });

    /// <summary>The times of a present are the server's business.</summary>
    public static IEnumerable<PresentData> FilterPresent(IEnumerable<PresentData> presents) => presents.Where(static present =>
        new ApplicationVersion(present.app_version ?? "") <= new ApplicationVersion(DeviceInfo.ApplicationVersion)
        && (present.os_type == 0 || present.os_type == (int)OsType.CurrentOsType)
        && FilterMetaData(present));

    public static bool FilterMetaData(PresentData present) =>
        present.meta_data != "AB_TEST" || UserDataAccessorManager.ABTestDataAccessor.IsTestEnabled(ABTestType.Present);

    public void UpdatePresents(IEnumerable<PresentData> presents) => UpdatePresents([.. FilterPresent(presents).Select(static present => present.id)]);

    /// <summary>Forgets the claims of all other presents, so the ids must come from a fetch that succeeded.</summary>
    public void UpdatePresents(IReadOnlyCollection<int> presentIds)
    {
        _historyData.RemoveUnnecessaryIds(presentIds);
        _lastUpdatedAt = ServerTime.UnixTimeNow;
        UpdatePresentFlag(presentIds);
    }

    public void UpdatePresentFlag(IEnumerable<int> presentIds) => _hasPresents.Value = !presentIds.All(_historyData.IsReceived);
}
