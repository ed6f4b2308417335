/*
 * Holds one row as an array of texts beside the header that gives each column its position. Every
 * typed reader goes through AsString, which looks the position up by name, and converts the text
 * only when asked, so a malformed value surfaces at the read and not when the row is built. Lists
 * are split at spaces, and maps are lists whose entries are split once more at the colon.
 */
using System.Globalization;

namespace Murvel.Shared.Csv;

/// <summary>
/// A row of texts, read by column name as what they stand for. There is no quoting: a value can't hold a comma. A field
/// can hold a list (separated by spaces) or a map (of "key:value", separated by spaces).
/// </summary>
public sealed class CsvRecord
{
    private const char FieldSeparator = ',';
    private const char ItemSeparator = ' ';
    private const char KeySeparator = ':';

    public CsvRecord(CsvHeader header, string line)
        : this(header, SplitCsvRow(line))
    {
    }

    /// <summary>Takes the array as it is, however long.</summary>
    public CsvRecord(CsvHeader header, string[] values)
    {
        // The array is shared with the caller, so Set changes it there too. Its length isn't
        // compared with the header: in a row that is too short, reading a missing column throws.
        Header = header;
        Values = values;
    }

    public CsvRecord(CsvHeader header)
        : this(header, Enumerable.Repeat("", header.Columns).ToArray())
    {
    }

    public CsvHeader Header { get; }

    public string[] Values { get; }

    /// <summary>
    /// Empty fields are kept, because position decides the column: "a,,b" gives three values, and
    /// an empty line gives one.
    /// </summary>
    public static string[] SplitCsvRow(string line) => line.Split(FieldSeparator);

    public static string Join(IEnumerable<string> values) => string.Join(FieldSeparator, values);

    public static string FormatListValue(IEnumerable<string> values) => string.Join(ItemSeparator, values);

    public static string FormatDictValue(IEnumerable<KeyValuePair<string, string>> pairs) =>
        FormatListValue(pairs.Select(pair => $"{pair.Key}{KeySeparator}{pair.Value}"));

    public void Set(string columnName, string value) => Values[Header.IndexOf(columnName)] = value;

    /// <summary>
    /// Tells whether the field has text, not whether the column exists; an unknown column throws,
    /// as it does in AsString.
    /// </summary>
    public bool Contains(string columnName) => !string.IsNullOrEmpty(AsString(columnName));

    public string AsString(string columnName) => Values[Header.IndexOf(columnName)];

    public string AsStringOrEmpty(string columnName) => Header.ContainsColumn(columnName) ? AsString(columnName) : "";

    public string[] AsStringSplit(string columnName, char separator, StringSplitOptions options) =>
        AsString(columnName).Split(separator, options);

    /// <summary>
    /// Besides 0 and 1 this takes "true" and "false" in any casing; anything else, an empty field
    /// included, throws a FormatException.
    /// </summary>
    public bool AsBool(string columnName) => AsString(columnName) switch
    {
        "0" => false,
        "1" => true,
        var text => bool.Parse(text),
    };

    public int AsInt(string columnName) => ParseInt(AsString(columnName));

    public double AsDouble(string columnName) => ParseDouble(AsString(columnName));

    public List<int> AsListInt(string columnName) => AsListString(columnName).ConvertAll(ParseInt);

    public List<double> AsListDouble(string columnName) => AsListString(columnName).ConvertAll(ParseDouble);

    /// <summary>
    /// Repeated spaces leave no empty items, so "3  5" gives two, and an empty field gives an empty
    /// list.
    /// </summary>
    public List<string> AsListString(string columnName) =>
        [.. AsStringSplit(columnName, ItemSeparator, StringSplitOptions.RemoveEmptyEntries)];

    public Dictionary<string, int> AsDictionaryInt(string columnName) => AsDictionary(columnName, ParseInt);

    public Dictionary<string, double> AsDictionaryDouble(string columnName) => AsDictionary(columnName, ParseDouble);

    public Dictionary<string, string> AsDictionaryString(string columnName) => AsDictionary(columnName, text => text);

    /// <summary>A time without a zone is one of UTC; no text stands for the start of 1970.</summary>
    public DateTime AsDateTime(string columnName)
    {
        var text = AsString(columnName);
        // A text with a zone is converted: 12:00 at +02:00 becomes 10:00 UTC.
        return text.Length == 0
            ? DateTime.UnixEpoch
            : DateTime.Parse(
                text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal);
    }

    /// <summary>Midnight UTC of a date such as "31-12-2024".</summary>
    public DateTime AsDDMMYYYY(string columnName)
    {
        // The parts come as day, month, year and go to the constructor in reverse; a month of 13
        // passes the count check but is refused there with an ArgumentOutOfRangeException.
        var parts = AsStringSplit(columnName, '-', StringSplitOptions.None);
        return parts.Length == 3
            ? new DateTime(ParseInt(parts[2]), ParseInt(parts[1]), ParseInt(parts[0]), 0, 0, 0, DateTimeKind.Utc)
            : throw new FormatException($"\"{AsString(columnName)}\" is not a date of the form day-month-year.");
    }

    public override string ToString() => Join(Values);

    private static int ParseInt(string text) => int.Parse(text, CultureInfo.CurrentCulture);

    private static double ParseDouble(string text) => double.Parse(text, CultureInfo.InvariantCulture);

    private Dictionary<string, T> AsDictionary<T>(string columnName, Func<string, T> parse)
    {
        var result = new Dictionary<string, T>();
        foreach (var entry in AsListString(columnName))
        {
            // Only the first colon separates, so "a:b:c" has the key "a" and the value "b:c".
            var separator = entry.IndexOf(KeySeparator);
            if (separator < 0)
                throw new FormatException($"\"{entry}\" has no value.");
            // A key that occurs twice in the field makes Add throw. An entry such as "a:" does get
            // here, and its empty value is left to the parser: text is kept, a number fails.
            result.Add(entry[..separator], parse(entry[(separator + 1)..]));
        }

        return result;
    }
}
