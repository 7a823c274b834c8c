/*
 * Takes a snapshot of running totals, so that two of them subtracted give the cost of what ran
 * between. A single snapshot says little by itself, for its time counts from an arbitrary zero.
 * Compiling and bytes belong to the calling thread, so both snapshots must be taken on the same
 * one, while collecting covers the pauses of the whole process.
 */
using System.Diagnostics;
using System.Runtime;

namespace Brindlecourt.Bench;

/// <summary>The counters of the game's thread, or by how much they rose in one frame.</summary>
/// <param name="WaitingForCore">What other programs took; known on Linux only.</param>
internal readonly record struct FrameCost(TimeSpan Time, TimeSpan Compiling, TimeSpan Collecting, TimeSpan WaitingForCore, long Bytes)
{
    /// <summary>
    /// The path is resolved when it is opened, so the handle stays with the thread that first used
    /// this type.
    /// </summary>
    private static readonly Microsoft.Win32.SafeHandles.SafeFileHandle? Scheduler =
        File.Exists("/proc/thread-self/schedstat") ? File.OpenHandle("/proc/thread-self/schedstat") : null;

    public static FrameCost Now => new(
        Stopwatch.GetElapsedTime(0),
        JitInfo.GetCompilationTime(currentThread: true),
        GC.GetTotalPauseDuration(),
        ReadWaitingForCore(),
        GC.GetAllocatedBytesForCurrentThread());

    public static FrameCost operator -(FrameCost end, FrameCost start) => new(
        end.Time - start.Time,
        end.Compiling - start.Compiling,
        end.Collecting - start.Collecting,
        end.WaitingForCore - start.WaitingForCore,
        end.Bytes - start.Bytes);

    public override string ToString() =>
        $"compiling {Compiling.TotalMilliseconds:0}, collecting {Collecting.TotalMilliseconds:0}, waiting for a core {WaitingForCore.TotalMilliseconds:0} ms";

    /// <summary>The second of three numbers, in nanoseconds.</summary>
    private static TimeSpan ReadWaitingForCore()
    {
        if (Scheduler is null)
        {
            return TimeSpan.Zero;
        }

        // Reads from offset 0 each time and takes what lies between the first and the last space:
        // "5000000 250000 42" gives 250000 ns, which is 250 microseconds.
        Span<byte> line = stackalloc byte[80];
        line = line[..RandomAccess.Read(Scheduler, line, 0)];
        return TimeSpan.FromMicroseconds(long.Parse(line[(line.IndexOf((byte)' ') + 1)..line.LastIndexOf((byte)' ')]) / 1e3);
    }
}
