using Murvel.Shared.Storage;

namespace Murvel.Server.Core;

/// <summary>
/// Keeps a data folder for one server: two would replace newer saves by older ones. The system opens the lock when the program ends,
/// however it ends.
/// </summary>
internal sealed class DataFolderLock : IDisposable
{
    private readonly FileStream _file;

    /// <summary>Of the folder itself, since a file can be deleted while it is locked. Windows doesn't allow that.</summary>
    private readonly FolderDescriptor? _folder;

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

        _folder = FolderDescriptor.TryOpen(folder);
        if (_folder?.TryLock() != false)
            return;

        Dispose();
        throw InUse(folder, null);
    }

    public void Dispose()
    {
        _folder?.Dispose();
        _file.Dispose();
    }

    private static IOException InUse(string folder, Exception? cause) => new($"{folder} belongs to a server that is running already.", cause);
}
