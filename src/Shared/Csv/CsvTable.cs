namespace Murvel.Shared.Csv;

/// <summary>Rows under one header.</summary>
public sealed class CsvTable
{
    public CsvTable()
        : this(new CsvHeader([]))
    {
    }

    public CsvTable(CsvHeader header) => Header = header;

    public CsvHeader Header { get; set; }

    public List<CsvRecord> Records { get; set; } = [];

    /// <summary>Adds a row from values by column; with <paramref name="skipEmpty"/>, some may be missing.</summary>
    public void Add(IReadOnlyDictionary<string, string> data, bool skipEmpty) =>
        Add(new CsvRecord(
            Header,
            Array.ConvertAll(Header.Names, name => skipEmpty && !data.ContainsKey(name) ? "" : data[name])));

    public void Add(CsvRecord record) => Records.Add(record);

    public void Add(string line) => Add(new CsvRecord(Header, line));

    /// <summary>Adds a line of values; one that holds a comma spreads over two columns.</summary>
    public void Add(IEnumerable<string> values) => Add(CsvRecord.Join(values));

    public override string ToString() => ToString("\n");

    public string ToString(string end) => $"{Header}{end}{string.Join(end, Records)}";

    /// <summary>The first column's values, leading to the second's.</summary>
    public Dictionary<string, string> ToDictionaryKeyValue() =>
        ToDictionary(record => record.Values[0], record => record.Values[1]);

    public Dictionary<string, string> ToDictionaryKeyValue(string keyColumnName, string elementColumnName) =>
        ToDictionary(keyColumnName, record => record.AsString(elementColumnName));

    public Dictionary<string, CsvRecord> ToDictionary(string keyColumnName) => ToDictionary(keyColumnName, record => record);

    public Dictionary<string, T> ToDictionary<T>(string keyColumnName, Func<CsvRecord, T> elementSelector) =>
        ToDictionary(record => record.AsString(keyColumnName), elementSelector);

    public Dictionary<K, T> ToDictionary<K, T>(Func<CsvRecord, K> keySelector, Func<CsvRecord, T> elementSelector)
        where K : notnull =>
        Records.ToDictionary(keySelector, elementSelector);
}
