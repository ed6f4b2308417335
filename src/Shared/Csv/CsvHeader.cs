namespace Murvel.Shared.Csv;

/// <summary>The column names of a kind of row. The first one is also the kind's id.</summary>
public sealed class CsvHeader
{
    private readonly Dictionary<string, int> _indices = [];

    public CsvHeader(string headerLine)
        : this(CsvRecord.SplitCsvRow(headerLine))
    {
    }

    public CsvHeader(string[] names)
    {
        Names = names;
        for (var i = 0; i < names.Length; i++)
        {
            if (names[i].Length > 0)
                _indices.Add(names[i], i);
        }
    }

    public string[] Names { get; }

    /// <summary>The number of columns that have a name.</summary>
    public int Columns => _indices.Count;

    public string CsvId => Names[0];

    /// <summary>A header with the columns of several, one after the other.</summary>
    public static CsvHeader Join(params IEnumerable<CsvHeader> headers) =>
        new(headers.SelectMany(header => header.Names).ToArray());

    public int IndexOf(string columnName) => _indices[columnName];

    public bool ContainsColumn(string columnName) => _indices.ContainsKey(columnName);

    public override string ToString() => CsvRecord.Join(Names);
}
