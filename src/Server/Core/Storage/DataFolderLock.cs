using System.Diagnostics;
using Murvel.Shared.Storage;

namespace Murvel.Server.Core;

/// <summary>
/// Keeps a data folder for one server: two would replace newer saves by older ones. The system opens the lock when the program ends,
/// however it ends.
/// </summary>
internal sealed class DataFolderLock : IDisposable
{
    /// <summary>A program that is just being started holds on to all open files for a moment, also to those that have been closed here.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(2);

    private readonly FileStream _file;

    /// <summary>Of the folder itself, since a file can be deleted while it is locked. Windows doesn't allow that.</summary>
    private readonly FolderDescriptor? _folder;

    private DataFolderLock(string folder)
    {
        try
        {
            _file = PrivateFiles.Open(Path.Combine(folder, "server.lock"), FileMode.OpenOrCreate);
        }
        catch (IOException e) when (PrivateFiles.IsInUse(e))
        {
            throw InUse(folder, e);
        }

        _folder = FolderDescriptor.TryOpen(folder);
        if (_folder?.TryLock() != false)
            return;

        Dispose();
        throw InUse(folder, null);
    }

    /// <exception cref="IOException">Another server has it.</exception>
    public static DataFolderLock Take(string folder)
    {
        for (var watch = Stopwatch.StartNew(); ; Thread.Sleep(50))
        {
            try
            {
                return new DataFolderLock(folder);
            }
            catch (IOException) when (watch.Elapsed < Patience)
            {
                // It may be free in a moment.
            }
        }
    }

    public void Dispose()
    {
        _folder?.Dispose();
        _file.Dispose();
    }

    private static IOException InUse(string folder, Exception? cause) => new($"{folder} belongs to a server that is running already.", cause);
}
