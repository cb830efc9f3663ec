using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Tarvik.Driver;

/// <summary>
/// What this thread has worked, where the system tells; elsewhere the clock, which also runs while others have their turn.
/// </summary>
internal static unsafe partial class OwnTime
{
    /// <summary>CLOCK_THREAD_CPUTIME_ID</summary>
    private const int OfThread = 3;

    public static double Milliseconds
    {
        get
        {
            if (!OperatingSystem.IsLinux()) return Stopwatch.GetElapsedTime(0).TotalMilliseconds;
            var now = stackalloc nint[2];
            _ = clock_gettime(OfThread, now);
            return now[0] * 1e3 + now[1] / 1e6;
        }
    }

    [LibraryImport("libc")]
    private static partial int clock_gettime(int clock, nint* now);
}
