namespace Brindlecourt.Players;

/// <summary>Makes the server's answers and the loading of rooms and figures take their time. Without it both are there by the next frame.</summary>
internal sealed class Delays(Dice dice)
{
    private readonly List<(double At, TaskCompletionSource Done)> _waiting = [];

    public float LongestAnswerSeconds { get; set; }

    public float LongestLoadSeconds { get; set; }

    public Task DelayAnswer() => Delay(LongestAnswerSeconds);

    /// <summary>After each start of the program. What the last one waited for never comes.</summary>
    public void Install()
    {
        _waiting.Clear();
        var fetch = Assets.Fetch!;
        Assets.Fetch = async (address, release) =>
        {
            // Sounds are read on other threads, so the moments of their loads would spoil the seed.
            await Delay(address.StartsWith("BGM/", StringComparison.Ordinal)
                || address.StartsWith("SE/", StringComparison.Ordinal) ? 0f : LongestLoadSeconds);
            return !release.IsCancellationRequested && await fetch(address, release);
        };
    }

    public void Step()
    {
        foreach (var wait in _waiting.FindAll(static wait => wait.At <= Time.RealNow))
        {
            _waiting.Remove(wait);
            Tests.TestServer.RunAtOnce(wait.Done.TrySetResult);
        }
    }

    private Task Delay(float longestSeconds)
    {
        if (longestSeconds == 0f)
        {
            return Task.CompletedTask;
        }

        _waiting.Add((Time.RealNow + dice.AnyScale(0.01f, longestSeconds), new TaskCompletionSource()));
        return _waiting[^1].Done.Task;
    }
}
