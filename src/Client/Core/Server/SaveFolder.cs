using Murvel.Shared.Storage;

namespace Murvel.Client.Core;

/// <summary>
/// Where the local saves lie: the application's persistent data folder. They hold the key to the player's account, so other users of the
/// computer can't read them.
/// </summary>
public class SaveFolder
{
    public SaveFolder(string path)
    {
        Path = System.IO.Path.GetFullPath(path);
        PrivateFiles.CreateFolder(Path);
    }

    public string Path { get; }

    /// <summary>Opens a file to be overwritten, or makes it. Only one running game can have it open.</summary>
    public virtual FileStream OpenToWrite(string fullName)
    {
        var file = PrivateFiles.Open(fullName, FileMode.OpenOrCreate, FileShare.Read);
        PrivateFiles.CloseFile(file);
        return file;
    }
}
