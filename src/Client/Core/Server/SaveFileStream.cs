using System.Globalization;
using System.Text;
using Murvel.Shared.Serialization;
using Murvel.Shared.Storage;

namespace Murvel.Client.Core;

/// <summary>One file of the local saves. It stays open for writing between saves.</summary>
public sealed class SaveFileStream(SaveFolder folder, string shortName) : IDisposable
{
    private FileStream? _stream;

    /// <summary>As the index names it: "/" and the file's name for a save file.</summary>
    public string ShortName { get; } = shortName;

    /// <summary>Empty for a name that can't be one of this folder's files.</summary>
    public string FullName { get; } = GetFullName(folder, shortName);

    /// <summary>
    /// Of the save that belongs into the file. None if an older game has written it; two if the indexes don't agree, since one of them
    /// may be damaged.
    /// </summary>
    public IReadOnlyList<string> Checksums { get; set; } = [];

    /// <summary>Always of the same length.</summary>
    public static string ChecksumOf(ReadOnlySpan<byte> save) => BinaryHash.Hash(save).ToString("x8", CultureInfo.InvariantCulture);

    public static string GetFullName(SaveFolder folder, string shortName)
    {
        var name = shortName.Trim('/');
        return name.Length == 0 || name.Contains('\0') || Path.GetFileName(name) != name ? string.Empty : Path.Combine(folder.Path, name);
    }

    /// <summary>The whole text; empty when there is no file.</summary>
    public string Read()
    {
        Dispose();
        return File.Exists(FullName) ? File.ReadAllText(FullName) : string.Empty;
    }

    public bool IsWhole(string text) => Checksums.Count == 0 || Checksums.Contains(ChecksumOf(Encoding.UTF8.GetBytes(text)));

    public void Clear() => Change(stream => stream.SetLength(0));

    /// <summary>
    /// Replaces the content; afterwards it is on the disk. The old content isn't cut off first: a short file that keeps its
    /// length is then replaced in one piece, even on a full disk.
    /// </summary>
    public void Write(byte[] bytes, int length) => Change(stream =>
    {
        stream.Position = 0;
        stream.Write(bytes, 0, length);
        stream.SetLength(length);
        stream.Flush(flushToDisk: true);
    });

    public void CreateEmpty() => PrivateFiles.Open(FullName, FileMode.Create).Dispose();

    public void Dispose()
    {
        _stream?.Dispose();
        _stream = null;
    }

    private void Change(Action<FileStream> change)
    {
        try
        {
            change(_stream ??= folder.OpenToWrite(FullName));
        }
        catch
        {
            Dispose();
            throw;
        }
    }
}
