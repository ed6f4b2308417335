using System.Runtime.InteropServices;

namespace Murvel.Server;

/// <summary>
/// How many files the system lets this process have open. Each connection is one of them, and the runtime ends the process when there
/// are no more.
/// </summary>
internal static class OpenFiles
{
    /// <summary>The program's own, and those of saves that are being written.</summary>
    private const int Reserved = 384;

    private const int FewestConnections = 64;

    /// <summary>None where there is no such limit.</summary>
    /// <exception cref="IOException">There is no room for players.</exception>
    public static int? CountConnections()
    {
        if (OperatingSystem.IsWindows() || GetLimit(OperatingSystem.IsMacOS() ? 8 : 7, out var limit) != 0)
            return null;

        var left = (long)Math.Min(limit.Current, int.MaxValue) - Reserved;
        return left >= FewestConnections
            ? (int)left
            : throw new IOException($"it may only open {limit.Current} files, and needs {Reserved + FewestConnections} (see ulimit -n)");
    }

    [DllImport("libc", EntryPoint = "getrlimit")]
    private static extern int GetLimit(int resource, out Limit limit);

    private readonly record struct Limit(ulong Current, ulong Highest);
}
