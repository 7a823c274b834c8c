using System.Net;

namespace Brindlecourt.Server;

/// <summary>Keeps one address from guessing passwords and migration codes, or making players without end.</summary>
internal sealed class TryLimit(TimeProvider clock)
{
    private const int TriesInMinute = 30;

    private readonly Dictionary<IPAddress, int> _tries = [];
    private DateTimeOffset _minuteEnd;

    public bool Allow(IPAddress address)
    {
        lock (_tries)
        {
            var now = clock.GetUtcNow();
            if (now >= _minuteEnd)
            {
                _tries.Clear();
                _minuteEnd = now.AddMinutes(1);
            }

            return (_tries[address] = _tries.GetValueOrDefault(address) + 1) <= TriesInMinute;
        }
    }
}
