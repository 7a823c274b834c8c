using System.Net;

namespace Brindlecourt.Server;

/// <summary>Keeps one address from guessing passwords and migration codes, or making players without end.</summary>
internal sealed class TryLimit(TimeProvider clock)
{
    private const int TriesInMinute = 30;

    private readonly Dictionary<IPAddress, int> _tries = [];
    private long _minuteBegan;

    public bool Allow(IPAddress address)
    {
        lock (_tries)
        {
            // Not the date, which somebody may set back.
            if (_tries.Count == 0 || clock.GetElapsedTime(_minuteBegan) >= TimeSpan.FromMinutes(1))
            {
                _tries.Clear();
                _minuteBegan = clock.GetTimestamp();
            }

            return (_tries[address] = _tries.GetValueOrDefault(address) + 1) <= TriesInMinute;
        }
    }
}
