using System.Runtime;
using System.Runtime.InteropServices;

namespace Murvel.Platform.Diagnostics;

/// <summary>The memory that the whole process holds.</summary>
public static partial class ProcessMemory
{
    /// <summary>Bytes that make it worth looking for freed ones.</summary>
    private const long NotableGrowth = 4 << 20;

    private static long _sizeBefore;

    /// <summary>
    /// Gives back to the system what is no longer used. Everything stands still for a tenth of a second or more, so this is for moments
    /// at which the player waits anyway.
    /// </summary>
    public static void GiveBack()
    {
        GCSettings.LargeObjectHeapCompactionMode = GCLargeObjectHeapCompactionMode.CompactOnce;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GiveBackNative();
    }

    /// <summary>Looks for what libraries have freed if the program has grown or shrunk since the last time.</summary>
    public static void GiveBackGrowth()
    {
        if (Math.Abs(Environment.WorkingSet - _sizeBefore) < NotableGrowth)
            return;

        GiveBackNative();
        _sizeBefore = Environment.WorkingSet;
    }

    /// <summary>Only what libraries have freed, such as the graphics driver after compiling. Any thread can do it while the game goes on.</summary>
    public static void GiveBackNative()
    {
        if (!OperatingSystem.IsLinux())
            return;

        try
        {
            Trim(0);
        }
        catch (EntryPointNotFoundException)
        {
            // Not every C library has it.
        }
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint kept);
}
