using System.Globalization;
using System.IO.Compression;
using System.Text;
using Murvel.Shared.Csv;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Replay;

/// <summary>Takes the records of a fight in the order of time and makes the replay file of them, once.</summary>
public sealed class ReplayRecorder
{
    private readonly MemoryStream _data;
    private readonly DeflateStream _compress;
    private readonly BinaryWriter _write;
    private readonly string _format;
    private readonly CsvHeader _formatHeader;
    private readonly IReadOnlyDictionary<Type, short> _formatViews;
    private readonly ReplayViewTable _viewTable = new();
    private int _records;

    /// <param name="initialCapacity">The compressed bytes to make room for.</param>
    public ReplayRecorder(string format, int initialCapacity)
    {
        _format = format;
        _formatHeader = ReplayMeta.Formats.GetHeaderOf(format);
        _formatViews = ReplayMeta.ReplayViewFormats[format];
        _data = new MemoryStream(initialCapacity);
        _compress = new DeflateStream(_data, CompressionLevel.Optimal, leaveOpen: true);
        _write = new BinaryWriter(_compress, Encoding.UTF8, leaveOpen: true);
    }

    /// <summary>One last block without content; the platform writes nothing at all for no input, which other readers call unfinished.</summary>
    private static ReadOnlySpan<byte> EmptyDeflateStream => [0x03, 0x00];

    public BinaryWriter Writer => _write;

    public int Count => _records;

    public T Acquire<T>(short instanceId)
        where T : ReplayView =>
        _viewTable.Acquire<T>(instanceId);

    public T AcquireNew<T>()
        where T : ReplayView =>
        _viewTable.AcquireNew<T>();

    public void Write<T>(T view)
        where T : ReplayView
    {
        _write.Write(_formatViews[typeof(T)]);
        _write.Write(view.InstanceId);
        view.Save(_write);
        _records++;
    }

    /// <summary>Records something about an entity that is known.</summary>
    public T AcquireAndWrite<T>(short instanceId, Action<T> setter)
        where T : ReplayView =>
        SetAndWrite(Acquire<T>(instanceId), setter);

    /// <summary>Records that an entity enters.</summary>
    public T AcquireNewAndWrite<T>(Action<T> setter)
        where T : ReplayView =>
        SetAndWrite(AcquireNew<T>(), setter);

    /// <summary>Closes the recorder and gives the masked file, as bytes and as Base64 text.</summary>
    public (byte[] Bytes, string Text) Finish(int addend, string key, int modulus, int buildNumber, string version)
    {
        _write.Dispose();
        _compress.Dispose();
        byte[] body = _data.Length > 0 ? _data.ToArray() : [.. EmptyDeflateStream];
        var header = new CsvRecord(_formatHeader);
        header.Set(_format, _format);
        header.Set("key", key);
        header.Set("size", Number(body.Length));
        header.Set("crc", Number(BinaryHash.Hash(body)));
        header.Set("records", Number(_records));
        header.Set("build_number", Number(buildNumber));
        header.Set("version", version);

        var file = new MemoryStream();
        using (var writer = new BinaryWriter(file, Encoding.ASCII))
        {
            writer.Write(header.ToString());
            writer.Write(body);
        }

        var bytes = file.ToArray();
        ReplayMeta.Scramble(bytes, addend, key, modulus);
        return (bytes, Convert.ToBase64String(bytes));
    }

    private static string Number(int value) => value.ToString(CultureInfo.InvariantCulture);

    private T SetAndWrite<T>(T view, Action<T> setter)
        where T : ReplayView
    {
        setter(view);
        Write(view);
        return view;
    }
}
