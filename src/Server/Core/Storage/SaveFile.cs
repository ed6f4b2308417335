using System.Text.Json;
using Murvel.Shared.Serialization;
using Murvel.Shared.Storage;

namespace Murvel.Server.Core;

/// <summary>The file of one stored save: a line of JSON that describes it, the checksum of the archive (4 bytes), the archive.</summary>
public static class SaveFile
{
    private const byte LineEnd = (byte)'\n';

    public static void Write(string path, StoredSave save)
    {
        var header = JsonSerializer.SerializeToUtf8Bytes(save, StoredJson.Default.StoredSave);
        AtomicFile.Write(path, header, [LineEnd], BitConverter.GetBytes(BinaryHash.Hash(save.Archive)), save.Archive);
    }

    /// <summary>None when there is no file or it is damaged: the player's own copy then takes its place.</summary>
    public static StoredSave? Read(string path)
    {
        if (!File.Exists(path))
            return null;

        var bytes = File.ReadAllBytes(path);
        var end = Array.IndexOf(bytes, LineEnd);
        if (end < 0 || bytes.Length < end + 1 + sizeof(int))
            return null;

        var archive = bytes[(end + 1 + sizeof(int))..];
        if (BitConverter.ToInt32(bytes, end + 1) != BinaryHash.Hash(archive))
            return null;

        try
        {
            return JsonSerializer.Deserialize(bytes.AsSpan(0, end), StoredJson.Default.StoredSave)! with { Archive = archive };
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
