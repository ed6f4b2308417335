namespace Murvel.Shared.Storage;

/// <summary>Replaces files whole: whoever reads, even after a power cut, finds the old content or the new.</summary>
public static class AtomicFile
{
    public static void Write(string path, string text) => Write(path, System.Text.Encoding.UTF8.GetBytes(text));

    public static void Write(string path, params ReadOnlySpan<byte[]> parts)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var temporary = path + ".tmp";
        try
        {
            using (var file = new FileStream(temporary, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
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
    }
}
