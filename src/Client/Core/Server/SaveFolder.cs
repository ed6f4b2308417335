namespace Murvel.Client.Core;

/// <summary>Where the local saves lie: the application's persistent data folder.</summary>
public class SaveFolder(string path)
{
    public string Path { get; } = Directory.CreateDirectory(path).FullName;

    /// <summary>Opens a file to be overwritten, or makes it. Only one running game can have it open.</summary>
    public virtual FileStream OpenToWrite(string fullName) =>
        new(fullName, FileMode.OpenOrCreate, FileAccess.Write, FileShare.Read, bufferSize: 0);
}
