namespace Murvel.Shared.Csv;

/// <summary>The headers of several kinds of message, each of whose lines begins with the id of its kind.</summary>
public class CsvDescriptor
{
    private readonly Dictionary<string, CsvHeader> _headers;

    public CsvDescriptor(IEnumerable<CsvHeader> headers) => _headers = headers.ToDictionary(header => header.CsvId);

    public CsvDescriptor(IEnumerable<string> headerLines)
        : this(headerLines.Select(line => new CsvHeader(line)))
    {
    }

    /// <summary>Reads a text whose first line is the header; empty lines don't count.</summary>
    public static CsvTable ParseRawCsvWithHeader(string text)
    {
        var lines = text.Replace("\r\n", "\n").Split('\n');
        var table = new CsvTable(new CsvHeader(lines[0]));
        foreach (var line in lines.Skip(1).Where(line => line.Length > 0))
            table.Add(line);
        return table;
    }

    /// <summary>A table with the columns of the first of some rows; what the others lack stays empty.</summary>
    public static CsvTable CreateFromDictionary(IReadOnlyList<Dictionary<string, string>> rawRecords)
    {
        var table = new CsvTable(new CsvHeader(rawRecords.Count == 0 ? [] : rawRecords[0].Keys.ToArray()));
        foreach (var record in rawRecords)
            table.Add(record, skipEmpty: true);
        return table;
    }

    public CsvHeader GetHeaderOf(string csvId) => _headers[csvId];

    public CsvRecord ParseSingleRecord(string line)
    {
        var values = CsvRecord.SplitCsvRow(line);
        return new CsvRecord(GetHeaderOf(values[0]), values);
    }
}
