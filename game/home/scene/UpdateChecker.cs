using System.Collections;
using System.Text.Json;

namespace Brindlecourt;

/// <summary>
/// Asks the server now and then whether its data are still those of the login. If not, the home scene sends the player to the
/// title, which fetches the new ones.
/// </summary>
public sealed class UpdateChecker : SingletonBehaviour<UpdateChecker>
{
    public const int MIN_INTERVAL = 600;

    private const double SleepSeconds = 60;
    private const float RetrySeconds = 10f;

    private double _elapsedSec;
    private double _dateAheadOfRealTime = double.PositiveInfinity;
    private double? _pauseTime;
    private (int Master, string? Puzzle, string? Resource) _currentVersions = (0, "", "");
    private Routine? _presentRoutine;
    private Routine? _wakeRoutine;

    public bool NeedUpdate { get; private set; }

    /// <summary>From the title's hand-over until a poll fails or the title comes again.</summary>
    public bool EnableCheckUpdate { get; set; }

    private bool IsWaking => _wakeRoutine is { IsRunning: true };

    private static int CheckInterval =>
        Math.Max(MIN_INTERVAL, MasterDataAccessor.ConstMasterData.GetConstInt("server_update_check_interval", 0));

    public void UpdateCurrentVersion(int master, string? puzzleCatalog, string? resourceCatalog)
    {
        _currentVersions = (master, puzzleCatalog, resourceCatalog);
        NeedUpdate = false;
        _elapsedSec = 0;
    }

    /// <summary>Fetches the list of presents, unless that is under way. Nobody hears of a failure.</summary>
    public void CheckPresent()
    {
        if (_presentRoutine is not { IsRunning: true })
        {
            _presentRoutine = StartRoutine(SendPresentApi());
        }
    }

    protected override void OnStart() => StartRoutine(CheckUpdate());

    protected override void OnUpdate()
    {
        var ahead = (Time.Clock.GetUtcNow() - DateTimeOffset.UnixEpoch).TotalSeconds - Time.RealNow;
        if (ahead > _dateAheadOfRealTime + SleepSeconds && !IsWaking)
        {
            _wakeRoutine = StartRoutine(FetchAfterSleep());
        }

        _dateAheadOfRealTime = ahead;
    }

    protected override void OnBackground(bool isInBackground)
    {
        _elapsedSec += Math.Max(0, Time.RealNow - (_pauseTime ?? Time.RealNow));
        _pauseTime = isInBackground ? Time.RealNow : null;
    }

    private static (int Master, string? Puzzle, string? Resource)? ReadVersions(ApiRequest request)
    {
        try
        {
            return request.Succeeded && request.DeserializeResponse<ApiSchema.FetchUpdate.Response>() is { } response
                ? (response.master_data_version, response.puzzle_catalog, response.resource_catalog)
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static IEnumerator SendPresentApi()
    {
        using var request = PresentDataAccessor.CreateRequest();
        yield return request.Send();
        if (request.Succeeded && request.DeserializeResponse<ApiSchema.Present.Response>()?.presents is { } presents)
        {
            UserDataAccessorManager.PresentDataAccessor.UpdatePresents(presents);
        }
    }

    private IEnumerator CheckUpdate()
    {
        while (true)
        {
            // The tables are not asked before the shortest interval has passed, and then only once.
            for (_elapsedSec = 0; _elapsedSec < MIN_INTERVAL; _elapsedSec += Time.Delta)
            {
                yield return null;
            }

            for (var interval = CheckInterval; _elapsedSec < interval; _elapsedSec += Time.Delta)
            {
                yield return null;
            }

            if (EnableCheckUpdate && !NeedUpdate)
            {
                yield return FetchUpdate(onFailed: () => EnableCheckUpdate &= IsWaking);
            }
        }
    }

    /// <summary>
    /// While the machine sleeps, the game's time stands still, and the next answer of the server brings it along. Right after
    /// waking the line is often not back, so this asks until there is an answer.
    /// </summary>
    private IEnumerator FetchAfterSleep()
    {
        for (var hasFailed = true; hasFailed;)
        {
            hasFailed = false;
            yield return FetchUpdate(onFailed: () => hasFailed = true);
            if (hasFailed)
            {
                yield return Wait.ScreenSeconds(RetrySeconds);
            }
        }
    }

    private IEnumerator FetchUpdate(Action onFailed)
    {
        using var request = ApiRequest.Create(Api.ApiType.FetchUpdate);
        yield return request.Send();
        if (ReadVersions(request) is { } versions)
        {
            NeedUpdate = versions != _currentVersions;
        }
        else
        {
            onFailed();
        }
    }
}
