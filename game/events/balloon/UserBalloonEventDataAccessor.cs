namespace Brindlecourt;

/// <summary>The balloon event: its own lives, and the stages cleared in a row that carry the balloon up.</summary>
public sealed class UserBalloonEventDataAccessor
{
    private const int FirstLives = 3;

    private readonly UserDataObject<int> _eventLife = new(UserDataKey.BALLOON_EVENT_LIFE, FirstLives);
    private readonly UserDataObject<int> _lifeZeroTime = new(UserDataKey.BALLOON_EVENT_LIFE_ZERO_TIME, 0);
    private readonly UserDataObject<int> _continuousClearCount = new(UserDataKey.BALLOON_EVENT_CONTINUOUS_CLEAR_COUNT, 0);

    /// <summary>Leaving the program in the middle of a stage counts as a failure.</summary>
    public void OnTerminatePuzzleByApplicationQuit(bool applicationQuitting)
    {
        var lives = _eventLife.Value;
        _eventLife.Update(Math.Max(lives - 1, 0));
        if (lives <= 1)
        {
            _continuousClearCount.Update(0);
            _lifeZeroTime.Update(ServerTime.UnixTimeNow);
        }
    }
}
