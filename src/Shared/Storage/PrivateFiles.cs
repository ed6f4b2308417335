namespace Murvel.Shared.Storage;

/// <summary>Files and folders that other users of the computer can't look into. On Windows a user's own folders are like that.</summary>
public static class PrivateFiles
{
    private const UnixFileMode OwnersFile = UnixFileMode.UserRead | UnixFileMode.UserWrite;
    private const UnixFileMode OwnersFolder = OwnersFile | UnixFileMode.UserExecute;

    /// <summary>On Windows, Linux and macOS.</summary>
    private static readonly int[] SharingViolations = [unchecked((int)0x80070020), 11, 35];

    /// <summary>Does nothing to a folder that exists: whoever made that decides who may look into it.</summary>
    public static void CreateFolder(string path)
    {
        if (Directory.Exists(path))
            return;
        var parent = Path.GetDirectoryName(Path.GetFullPath(path));
        if (parent is not null)
            CreateFolder(parent);
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(path);
        else
            Directory.CreateDirectory(path, OwnersFolder);
        if (parent is not null)
            SyncFolder(parent); // A file in a folder that a power cut takes away is lost, too.
    }

    /// <summary>Whether somebody else has the file open, and for themselves.</summary>
    public static bool IsInUse(IOException e) => SharingViolations.Contains(e.HResult);

    /// <summary>For writing, without a buffer.</summary>
    public static FileStream Open(string path, FileMode mode, FileShare share = FileShare.None)
    {
        var options = new FileStreamOptions { Mode = mode, Access = FileAccess.Write, Share = share, BufferSize = 0 };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = OwnersFile;
        return new FileStream(path, options);
    }

    /// <summary>An older version may have left it open to others. A file system without such rights is left to itself.</summary>
    public static void CloseFile(FileStream file)
    {
        try
        {
            if (!OperatingSystem.IsWindows() && File.GetUnixFileMode(file.SafeFileHandle) != OwnersFile)
                File.SetUnixFileMode(file.SafeFileHandle, OwnersFile);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // It can still be written, which matters more.
        }
    }

    /// <summary>A rename is on the disk only when its folder is.</summary>
    public static void SyncFolder(string path)
    {
        using var folder = FolderDescriptor.TryOpen(path);
        folder?.Sync();
    }
}
