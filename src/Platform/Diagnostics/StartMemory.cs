using System.Globalization;
using System.Runtime;
using System.Runtime.InteropServices;

namespace Murvel.Platform.Diagnostics;

/// <summary>
/// The memory of the program's start. Nearly all that a start makes stays in use, so collections would only stop its threads, again and
/// again. And the system hands out new memory page by page, which large pages make a hundred times rarer.
/// </summary>
public static partial class StartMemory
{
    /// <summary>Bytes that a start may allocate before the first collection, and how many of them in large arrays.</summary>
    private const long Room = 512 << 20;
    private const long RoomForArrays = 96 << 20;

    /// <summary>Bytes of memory below which the system has better uses for it.</summary>
    private const long LeastMemory = 6L << 30;

    /// <summary>Bytes that libraries take on the window's thread, most of them a driver that draws with the processor.</summary>
    private const int NativeRoom = 80 << 20;

    private const int LargePages = 14;
    private const int SmallPages = 15;

    private static readonly List<(nint Start, nint Length, bool IsLibraries)> Enlarged = [];

    private static bool _isTuned;

    /// <summary>The first collection is still to come.</summary>
    public static bool IsInUse => GCSettings.LatencyMode == GCLatencyMode.NoGCRegion;

    /// <summary>Call this on the thread that opens the window.</summary>
    public static void Reserve()
    {
        if (GC.GetGCMemoryInfo().TotalAvailableMemoryBytes < LeastMemory)
            return;

        try
        {
            // Ends by itself with the first collection: when the room is used up, or when somebody asks for one.
            GC.TryStartNoGCRegion(Room, RoomForArrays);
            if (!OperatingSystem.IsLinux())
                return;
            ReserveForLibraries();
            TakeLargePages();
        }
        catch (Exception e) when (e is ArgumentOutOfRangeException or InvalidOperationException or IOException or UnauthorizedAccessException
            or EntryPointNotFoundException)
        {
            // Only the start takes longer: a collector with other settings has less room, and not every C library has these functions.
        }
    }

    /// <summary>The game is loaded: from now on libraries give back what they free.</summary>
    public static void Release()
    {
        if (!_isTuned)
            return;

        _isTuned = false;
        Tune(Tuning.Ahead, 128 << 10);
        Tune(Tuning.KeptFree, 4 << 20);
        Tune(Tuning.OwnMapping, 2 << 20);
        foreach (var (start, length, isLibraries) in Enlarged)
        {
            if (isLibraries)
                _ = Advise(start, length, SmallPages); // Large ones would fill the gaps again.
        }
    }

    /// <summary>
    /// Call this once the start's garbage is gone. Else the system would go on joining pages to large ones, and fill the gaps between them
    /// with memory that nobody uses.
    /// </summary>
    public static void KeepSmallPages()
    {
        foreach (var (start, length, _) in Enlarged)
            _ = Advise(start, length, SmallPages);
        Enlarged.Clear();
    }

    /// <summary>Has the C library take one large piece from the system now, and put textures there, too.</summary>
    private static unsafe void ReserveForLibraries()
    {
        Tune(Tuning.Ahead, NativeRoom);
        Tune(Tuning.Arenas, 1); // Else each thread gets one of its own, and keeps what it has freed.
        _isTuned = true;
        Tune(Tuning.KeptFree, 2 * NativeRoom);
        Tune(Tuning.OwnMapping, 32 << 20);
        NativeMemory.Free(NativeMemory.Alloc(1 << 20));
    }

    private static void TakeLargePages()
    {
        foreach (var line in File.ReadLines("/proc/self/maps"))
        {
            // 7f0000000000-7f0014000000 rw-p 00000000 00:00 0       [heap]
            if (!line.Contains(" rw-p 00000000 00:00 0", StringComparison.Ordinal))
                continue;
            var (dash, space) = (line.IndexOf('-'), line.IndexOf(' '));
            var start = nint.Parse(line.AsSpan(0, dash), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
            var length = nint.Parse(line.AsSpan(dash + 1, space - dash - 1), NumberStyles.HexNumber, CultureInfo.InvariantCulture) - start;
            if (length >= NativeRoom && Advise(start, length, LargePages) == 0)
                Enlarged.Add((start, length, line.EndsWith("[heap]", StringComparison.Ordinal)));
        }
    }

    [LibraryImport("libc", EntryPoint = "madvise")]
    private static partial int Advise(nint address, nint length, int advice);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int Tune(Tuning parameter, int bytes);

    private enum Tuning
    {
        Arenas = -8,

        /// <summary>What larger pieces get from the system alone.</summary>
        OwnMapping = -3,
        Ahead = -2,
        KeptFree = -1,
    }
}
