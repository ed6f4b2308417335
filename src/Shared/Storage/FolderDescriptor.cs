using System.Runtime.InteropServices;

namespace Murvel.Shared.Storage;

/// <summary>What a folder has from the system itself, and .NET has no words for. Not on Windows.</summary>
public sealed partial class FolderDescriptor : IDisposable
{
    private const int ReadOnly = 0;
    private const int Exclusive = 2;
    private const int WithoutWaiting = 4;

    private readonly int _descriptor;

    private FolderDescriptor(int descriptor) => _descriptor = descriptor;

    /// <summary>Programs that this one starts mustn't hold it any longer than this one does.</summary>
    private static int ClosesWithProgram => OperatingSystem.IsMacOS() ? 0x1000000 : 0x80000;

    /// <returns>None if the system or the file system has no such thing.</returns>
    public static FolderDescriptor? TryOpen(string path) =>
        !OperatingSystem.IsWindows() && Open(path, ReadOnly | ClosesWithProgram) is >= 0 and var descriptor ? new(descriptor) : null;

    /// <summary>Brings its entries to the disk. Some file systems can't.</summary>
    public void Sync() => _ = Sync(_descriptor);

    /// <returns>False only if another program has locked it: some file systems can't lock a folder.</returns>
    public bool TryLock() => Lock(_descriptor, Exclusive | WithoutWaiting) == 0
        || !PrivateFiles.IsInUse(new IOException(null, Marshal.GetLastPInvokeError()));

    /// <summary>Also unlocks it.</summary>
    public void Dispose() => _ = Close(_descriptor);

    [LibraryImport("libc", EntryPoint = "open", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Open(string path, int flags);

    [LibraryImport("libc", EntryPoint = "fsync")]
    private static partial int Sync(int descriptor);

    [LibraryImport("libc", EntryPoint = "flock", SetLastError = true)]
    private static partial int Lock(int descriptor, int operation);

    [LibraryImport("libc", EntryPoint = "close")]
    private static partial int Close(int descriptor);
}
