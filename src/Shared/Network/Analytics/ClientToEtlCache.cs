/*
 * Keeps a compressed pack together with its source events and upload state, and saves it to a file
 * or restores it. SerializeToCacheFile and DeserializeFromCacheFile go through the same fields in
 * the same order, with no names between them, so a change to one has to be made in the other.
 * Counting a failed upload changes memory alone; the file has the new count once it is written
 * again.
 */
using System.Text;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Network.Analytics;

/// <summary>A pack that waits for its upload, with the events it was made of; it can survive a restart in a file.</summary>
public sealed class ClientToEtlCache(List<Message> messages, BinaryPack pack, double ts, int buildNumber, string guid)
{
    private const string Magic = "ctec";
    private const string Extension = ".ctec";
    private const int NameLength = 8;

    public List<Message> Messages { get; } = messages;

    public BinaryPack Packed { get; private set; } = pack;

    /// <summary>When it was packed, by the server's clock in seconds since the Unix epoch.</summary>
    public double Ts { get; } = ts;

    /// <summary>Of the client that packed it.</summary>
    public int BuildNumber { get; } = buildNumber;

    public string Guid { get; } = guid;

    /// <summary>
    /// Takes up to eight characters of the guid: 0a1b2c3d-44e5 gives 0a1b2c3d.ctec, and ab gives
    /// ab.ctec.
    /// </summary>
    public string CacheFilename { get; } = guid[..Math.Min(NameLength, guid.Length)] + Extension;

    /// <summary>There is a file of it.</summary>
    public bool Cached { get; private set; }

    /// <summary>Its file couldn't be written.</summary>
    public bool CacheFailed { get; private set; }

    /// <summary>Failed uploads.</summary>
    public int FailedCount { get; private set; }

    public static string[] GetCacheFiles(string folder) => Directory.GetFiles(folder, "*" + Extension);

    public static void RemoveCacheFile(string path) => File.Delete(path);

    public static ClientToEtlCache DeserializeFromCacheFile(string path)
    {
        using var reader = new BinaryReader(File.OpenRead(path), Encoding.UTF8);
        if (reader.ReadString() != Magic)
            throw new InvalidDataException("ctec file is not cache");

        var messages = ReadMessages(reader);
        var length = reader.ReadInt32();
        // Checked before ReadBytes, which allocates an array of the requested size. The length of
        // the whole file is a loose upper limit, since the data lies inside it.
        if (length < 0 || length > reader.BaseStream.Length)
            throw new InvalidDataException("ctec data checksum failed");

        // At the end of the file ReadBytes returns fewer bytes instead of throwing; reading the
        // checksum then throws EndOfStreamException.
        var data = reader.ReadBytes(length);
        var checksum = reader.ReadInt32();
        if (checksum != BinaryHash.Hash(data))
            throw new InvalidDataException("ctec data checksum failed");

        // Arguments are evaluated from left to right, so the reads follow the file: uncompressed
        // length, then message count. The constructor call below and its initializer rely on this
        // too. Swapping two reads of the same type would still compile, but mix up the values.
        var pack = new BinaryPack(data, checksum, reader.ReadInt32(), reader.ReadInt32());
        return new ClientToEtlCache(messages, pack, reader.ReadDouble(), reader.ReadInt32(), reader.ReadString())
        {
            Cached = reader.ReadBoolean(),
            FailedCount = reader.ReadInt32(),
        };
    }

    public void IncSendFail() => FailedCount++;

    public void SetCacheFailed() => CacheFailed = true;

    public void ClearCached() => Cached = false;

    public void SerializeToCacheFile(string path)
    {
        // Set before writing because the flag goes into the file as well, so a restored cache
        // knows that it has one.
        Cached = true;
        // Replaces a file that is already there, so a cache can be saved again under the same
        // path.
        using var writer = new BinaryWriter(File.Create(path), Encoding.UTF8);
        writer.Write(Magic);
        writer.Write(Messages.Count);
        foreach (var message in Messages)
            WriteMessage(writer, message);
        writer.Write(Packed.Data.Length);
        writer.Write(Packed.Data);
        writer.Write(Packed.Checksum);
        writer.Write(Packed.UncompressedLength);
        writer.Write(Packed.MessageCount);
        writer.Write(Ts);
        writer.Write(BuildNumber);
        writer.Write(Guid);
        writer.Write(Cached);
        writer.Write(FailedCount);
    }

    public void OverrideBinaryPackForTest(BinaryPack pack) => Packed = pack;

    private static void WriteMessage(BinaryWriter writer, Message message)
    {
        writer.Write(message.EventName);
        writer.Write(message.EventValues.Count);
        foreach (var (key, value) in message.EventValues)
        {
            writer.Write(key);
            writer.Write(value);
        }
    }

    private static List<Message> ReadMessages(BinaryReader reader)
    {
        var messages = new List<Message>();
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var message = new Message(reader.ReadString(), []);
            // The key is read before its value, as they were written. Add throws on a repeated
            // key, which can't come from a dictionary.
            for (var values = reader.ReadInt32(); values > 0; values--)
                message.EventValues.Add(reader.ReadString(), reader.ReadString());
            messages.Add(message);
        }

        return messages;
    }
}
