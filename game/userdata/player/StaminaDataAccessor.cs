using R3;

namespace Brindlecourt;

/// <summary>
/// The hearts that the puzzle costs, and the time in which it costs none. Displays follow values that are looked at four times
/// a second; before the first look they hold nothing.
/// </summary>
public sealed class StaminaDataAccessor : IDisposable
{
    private const int STAMINA_CHECK_INTERVAL_MILLI_SEC = 250;

    private readonly StaminaDataObject _puzzleLifeHeart;
    private readonly InfiniteItemLimit _infiniteHeartTime = new(UserDataKey.INFINITE_HEART_TIME);
    private readonly CompositeDisposable _disposable = [];
    private readonly Observable<int> _currentPuzzleLife;
    private readonly Observable<int> _remainPuzzleLifeRecoverSec;
    private readonly Observable<int> _remainInfiniteHeartSec;
    private readonly Observable<bool> _isInfiniteHeartMode;
    private bool _isInfiniteModeOnPuzzleStart;

    public StaminaDataAccessor()
    {
        var recoverSec = MasterDataAccessor.ConstMasterData.GetConstInt("puzzle_life_recover_sec", 3600);
        _puzzleLifeHeart = new StaminaDataObject(UserDataKey.PUZZLE_LIFE_HEART, DefaultMax, recoverSec);
        _currentPuzzleLife = Sample(CalcCurrentPuzzleLife);
        _remainPuzzleLifeRecoverSec = Sample(CalcPuzzleLifeRemainNextRecoverSeconds);
        _remainInfiniteHeartSec = Sample(() => RemainInfiniteHeartModeSec);
        _isInfiniteHeartMode = Sample(() => RemainInfiniteHeartModeSec > 0);
        _disposable.Add(_isInfiniteHeartMode.Subscribe(isInfinite => IsInfiniteHeartMode = isInfinite));
    }

    public Observable<int> PuzzleLifeObservable => _currentPuzzleLife;

    public Observable<int> PuzzleLifeRemainRecoverSecObservable => _remainPuzzleLifeRecoverSec;

    public Observable<int> RemainInfiniteHeartModeSecObservable => _remainInfiniteHeartSec;

    public Observable<bool> IsInfiniteHeartModeObservable => _isInfiniteHeartMode;

    /// <summary>As last looked at. Where a life depends on it, ask <see cref="RemainInfiniteHeartModeSec"/>.</summary>
    public bool IsInfiniteHeartMode { get; private set; }

    public int MaxPuzzleLife => _puzzleLifeHeart.Max;

    public int CurrentUnixTime => ServerTime.UnixTimeNow;

    public bool IsInfiniteModeOnPuzzleStart => _isInfiniteModeOnPuzzleStart;

    /// <summary>Endless hearts hold for the whole of a stage that began with them.</summary>
    public bool IsGivingUpFree => RemainInfiniteHeartModeSec > 0 || IsInfiniteModeOnPuzzleStart;

    public int RemainInfiniteHeartModeSec => _infiniteHeartTime.CalcRemainSec(CurrentUnixTime);

    private static int DefaultMax => MasterDataAccessor.ConstMasterData.GetConstInt("max_puzzle_life", 1);

    public void Dispose() => _disposable.Dispose();

    public bool IsPuzzleLifeFull() => _puzzleLifeHeart.IsFullRecovered(CurrentUnixTime);

    public int CalcCurrentPuzzleLife() => _puzzleLifeHeart.CalcCurrentStamina(CurrentUnixTime);

    public int CalcPuzzleLifeRemainNextRecoverSeconds() => _puzzleLifeHeart.CalcRemainNextRecoverSeconds(CurrentUnixTime);

    public int CalcPuzzleLifeRemainFullRecoverSeconds() => _puzzleLifeHeart.CalcRemainFullRecoverSeconds(CurrentUnixTime);

    /// <inheritdoc cref="StaminaDataObject.Consume"/>
    public bool ConsumePuzzleLife(int consumedSize) => _puzzleLifeHeart.Consume(consumedSize, CurrentUnixTime);

    public bool CanConsumePuzzleLife(int consumeSize) => CalcCurrentPuzzleLife() >= consumeSize;

    public void RecoverPuzzleLifeFull() => _puzzleLifeHeart.RecoverFull();

    public void RecoverPuzzleLife(int recoveredSize) => _puzzleLifeHeart.Recover(recoveredSize);

    /// <summary>Until the program ends or <see cref="ResetMaxPuzzleLife"/>. Nothing of it is saved.</summary>
    public void ChangeMaxPuzzleLife(int max) => _puzzleLifeHeart.UpdateMax(max);

    public void ResetMaxPuzzleLife() => _puzzleLifeHeart.UpdateMax(DefaultMax);

    public bool CanPlayPuzzle() => RemainInfiniteHeartModeSec > 0 || CanConsumePuzzleLife(1);

    public void AddInfiniteModeDuration(int infiniteDuration) => _infiniteHeartTime.Extend(infiniteDuration, CurrentUnixTime);

    public void ForceFinishInfiniteModeDuration() => _infiniteHeartTime.Update(0);

    public void StoreIsInfiniteModeOnPuzzleStart() => _isInfiniteModeOnPuzzleStart = RemainInfiniteHeartModeSec > 0;

    public void ResetIsInfiniteModeOnPuzzleStart() => _isInfiniteModeOnPuzzleStart = false;

    /// <summary>The base time that taking so many lives now would lead to. Nothing is taken.</summary>
    public int CalcPuzzlePenaltyLifeBaseTime(int consumeLifeSize) =>
        _puzzleLifeHeart.CalcBaseTimeAfterConsume(CalcCurrentPuzzleLife(), consumeLifeSize, CurrentUnixTime);

    /// <summary>Takes the lives after all, for what <see cref="CalcPuzzlePenaltyLifeBaseTime"/> gave earlier.</summary>
    public void ApplyPenalty(int penaltyBaseTime) => _puzzleLifeHeart.UpdateBaseTime(penaltyBaseTime);

    private Observable<T> Sample<T>(Func<T> look)
    {
        var samples = Observable.Interval(TimeSpan.FromMilliseconds(STAMINA_CHECK_INTERVAL_MILLI_SEC), Time.Clock)
            .Select(_ => look())
            .DistinctUntilChanged()
            .Replay(1);
        _disposable.Add(samples.Connect());
        return samples;
    }
}
