using System.Text;
using Murvel.Shared.Csv;

namespace Murvel.Shared.Replay;

/// <summary>
/// Reads a replay file from its first record to its last. A record of a known kind and entity is read into the view
/// object that was given out before, so copy what must last.
/// </summary>
public sealed class ReplayPlayer : IDisposable
{
    private readonly MemoryStream _data;
    private readonly CsvRecord _header;
    private readonly ReplayBodyStream _decompress;
    private readonly BinaryReader _read;
    private readonly ReplayViewTable _viewTable = new();
    private readonly int _records;
    private int _current;

    public ReplayPlayer(string text, int addend, string key, int modulus)
        : this(Convert.FromBase64String(text), addend, key, modulus, decrypt: true)
    {
    }

    /// <summary>
    /// Reads from the array itself. With <paramref name="decrypt"/> it is unmasked in place: a second player over it
    /// takes it as it then is.
    /// </summary>
    public ReplayPlayer(byte[] bytes, int addend, string key, int modulus, bool decrypt)
    {
        if (decrypt)
            ReplayMeta.Scramble(bytes, addend, key, modulus);

        _data = new MemoryStream(bytes);
        using (var reader = new BinaryReader(_data, Encoding.ASCII, leaveOpen: true))
            _header = ReplayMeta.Formats.ParseSingleRecord(reader.ReadString());
        _decompress = new ReplayBodyStream(_data);
        _read = new BinaryReader(_decompress, Encoding.UTF8);
        _records = _header.AsInt("records");
    }

    public CsvRecord Header => _header;

    public BinaryReader Reader => _read;

    public int Count => _records;

    public string FormatVersion => _header.Header.CsvId;

    /// <summary>Nothing is left to read.</summary>
    public bool IsEmpty => _current >= _records;

    /// <summary>Reads the kind of the next record; <see cref="EndReadReplayView"/> must follow.</summary>
    public short BeginReadReplayView() => _read.ReadInt16();

    public T EndReadReplayView<T>()
        where T : ReplayView =>
        (T)EndReadReplayView(typeof(T));

    public ReplayView EndReadReplayView(Type type)
    {
        var view = _viewTable.Acquire(type, _read.ReadInt16());
        view.Load(_read);
        _current++;
        return view;
    }

    /// <summary>The records that are left, each read when it is asked for.</summary>
    public IEnumerable<ReplayView> ReadAllReplay()
    {
        var types = ReplayMeta.ReplayViewFormats[FormatVersion].ToDictionary(pair => pair.Value, pair => pair.Key);
        while (!IsEmpty)
            yield return EndReadReplayView(types[BeginReadReplayView()]);
    }

    public void Dispose()
    {
        _read.Dispose();
        _decompress.Dispose();
        _data.Dispose();
    }
}
