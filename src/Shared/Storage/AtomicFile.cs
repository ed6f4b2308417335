using System.Text;

namespace Murvel.Shared.Storage;

/// <summary>
/// Replaces files whole: whoever reads, even after a power cut, finds the old content or the new. Only their owner can read them.
/// </summary>
public static class AtomicFile
{
    public static void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));

    public static void Write(string path, params ReadOnlySpan<byte[]> parts)
    {
        var folder = Path.GetDirectoryName(Path.GetFullPath(path))!;
        PrivateFiles.CreateFolder(folder);
        var temporary = path + ".tmp";
        try
        {
            using (var file = PrivateFiles.Open(temporary, FileMode.Create))
            {
                foreach (var part in parts)
                    file.Write(part);
                file.Flush(flushToDisk: true);
            }

            File.Move(temporary, path, overwrite: true);
        }
        catch
        {
            File.Delete(temporary); // It would keep the rest of a full disk from everybody else.
            throw;
        }

        PrivateFiles.SyncFolder(folder);
    }

    /// <summary>Puts a file that was written by somebody else into the place of another.</summary>
    public static void Replace(string source, string path)
    {
        using (var file = new FileStream(source, FileMode.Open, FileAccess.ReadWrite))
            file.Flush(flushToDisk: true);
        File.Move(source, path, overwrite: true);
        PrivateFiles.SyncFolder(Path.GetDirectoryName(path)!);
    }
}
