using System.Runtime;
using System.Runtime.InteropServices;

namespace Murvel.Platform.Diagnostics;

/// <summary>The memory that the whole process holds.</summary>
public static partial class ProcessMemory
{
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
