using System.Runtime.InteropServices;
using Murvel.Shared.Storage;

namespace Murvel.Server.Core;

/// <summary>
/// Keeps a data folder for one server: two would replace newer saves by older ones. The system opens the lock when the program ends,
/// however it ends.
/// </summary>
internal sealed class DataFolderLock : IDisposable
{
    private const int Exclusive = 2;
    private const int WithoutWaiting = 4;

    private readonly FileStream _file;

    /// <summary>Of the folder itself, since a file can be deleted while it is locked. Windows doesn't allow that.</summary>
    private readonly int? _folder;

    /// <exception cref="IOException">Another server has it.</exception>
    public DataFolderLock(string folder)
    {
        try
        {
            _file = PrivateFiles.Open(Path.Combine(folder, "server.lock"), FileMode.OpenOrCreate);
        }
        catch (IOException e) when (PrivateFiles.IsInUse(e))
        {
            throw InUse(folder, e);
        }

        if (OperatingSystem.IsWindows())
            return;

        // Programs that the game starts must not hold it any longer than the game.
        const int readOnly = 0;
        var closesWithProgram = OperatingSystem.IsMacOS() ? 0x1000000 : 0x80000;
        _folder = OpenDescriptor(folder, readOnly | closesWithProgram);
        if (_folder < 0 || Lock(_folder.Value, Exclusive | WithoutWaiting) == 0
            || !PrivateFiles.IsInUse(new IOException(null, Marshal.GetLastPInvokeError())))
            return; // Some file systems can't lock a folder.

        Dispose();
        throw InUse(folder, null);
    }

    public void Dispose()
    {
        if (_folder is >= 0 and var folder)
            _ = Close(folder);
        _file.Dispose();
    }

    private static IOException InUse(string folder, Exception? cause) => new($"{folder} belongs to a server that is running already.", cause);

    [DllImport("libc", EntryPoint = "open")]
    private static extern int OpenDescriptor(string path, int flags);

    [DllImport("libc", EntryPoint = "flock", SetLastError = true)]
    private static extern int Lock(int descriptor, int operation);

    [DllImport("libc", EntryPoint = "close")]
    private static extern int Close(int descriptor);
}
