/*
 * Checks CSV text on its way into tables, typed fields and folders, and back. CsvDescriptor parses
 * the text into a header and records, and a record finds a field by looking up its column name in
 * the header. The As methods then convert the field's text when asked. Saving and loading a folder
 * map table names to files.
 */
using Murvel.Shared.Csv;

namespace Murvel.Shared.Tests.Csv;

public class CsvTableTests
{
    /// <summary>
    /// Blank lines and a final line break add no record, but a line with just a comma does: it has
    /// two empty fields.
    /// </summary>
    [Theory]
    [InlineData("id,name", 0)]
    [InlineData("id,name\n", 0)]
    [InlineData("id,name\r\n1,a\r\n\r\n2,b\r\n", 2)]
    [InlineData("id,name\n,\n", 1)]
    public void ReadsAHeaderAndEveryLineWithSomethingOnIt(string text, int rows)
    {
        var table = CsvDescriptor.ParseRawCsvWithHeader(text);
        Assert.Equal(["id", "name"], table.Header.Names);
        Assert.Equal(rows, table.Records.Count);
    }

    [Fact]
    public void WritesWhatItReads()
    {
        const string Text = "id,name\n1,a\n2,b c";
        var table = CsvDescriptor.ParseRawCsvWithHeader(Text);
        Assert.Equal(Text, table.ToString());
        Assert.Equal(new Dictionary<string, string> { ["1"] = "a", ["2"] = "b c" }, table.ToDictionaryKeyValue("id", "name"));

        // The comma inside x,y separates fields here as well, so two strings become three values.
        table.Add(["3", "x,y"]);
        // With skipEmpty the missing name is accepted; without it the same gap throws. This row
        // also repeats the id 1, which makes ToDictionary fail below.
        table.Add(new Dictionary<string, string> { ["id"] = "1" }, skipEmpty: true);
        Assert.Equal(["3", "x", "y"], table.Records[2].Values);
        Assert.Throws<KeyNotFoundException>(() => table.Add(new Dictionary<string, string>(), skipEmpty: false));
        Assert.Throws<ArgumentException>(() => table.ToDictionary("id"));
    }

    [Fact]
    public void ReadsFieldsAsWhatTheyStandFor()
    {
        var header = new CsvHeader("bool,int,list,map,time,date,word,empty");
        // Seven fields stand under eight columns. Reading the column empty therefore runs past the
        // values, while a name that the header lacks is a missing key.
        var record = new CsvRecord(header, "TRUE,-7,1  2 3,a:1:2 b:,2024-05-01T10:00:00+02:00,01-02-2024,yes");
        Assert.True(record.AsBool("bool"));
        Assert.Equal(-7, record.AsInt("int"));
        Assert.Equal([1, 2, 3], record.AsListInt("list"));
        // Only the first colon splits key from value, so a:1:2 gives 1:2, and b: gives an empty
        // string.
        Assert.Equal(new Dictionary<string, string> { ["a"] = "1:2", ["b"] = "" }, record.AsDictionaryString("map"));
        // The offset is taken off: 10:00 at +02:00 is 08:00 UTC.
        Assert.Equal(new DateTime(2024, 5, 1, 8, 0, 0), record.AsDateTime("time"));
        Assert.Equal(new DateTime(2024, 2, 1), record.AsDDMMYYYY("date"));
        Assert.Equal("", record.AsStringOrEmpty("missing"));

        Assert.Throws<FormatException>(() => record.AsBool("word"));
        Assert.Throws<FormatException>(() => record.AsDictionaryInt("word"));
        Assert.Throws<KeyNotFoundException>(() => record.AsString("missing"));
        Assert.Throws<IndexOutOfRangeException>(() => record.AsString("empty"));
    }

    [Fact]
    public void AnEmptyTimeIsTheEpochAndAnEmptyListHasNoItems()
    {
        var record = new CsvRecord(new CsvHeader("a,,b"));
        // The nameless column between a and b is not counted.
        Assert.Equal(2, record.Values.Length);
        Assert.Equal(DateTime.UnixEpoch, record.AsDateTime("a"));
        Assert.Empty(record.AsListDouble("a"));
        // Contains asks for content, not for the column: a is in the header but has no text.
        Assert.False(record.Contains("a"));
    }

    [Fact]
    public async Task FoldersOfTablesSurviveTheDisk()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            // This folder does not exist yet, so saving has to create it.
            var path = Path.Combine(folder, "new");
            var table = CsvDescriptor.ParseRawCsvWithHeader("id\nä");
            CsvToFile.SaveCsvFolder(path, new Dictionary<string, CsvTable> { ["one"] = table, ["two"] = table }, "\r\n");
            Assert.Equal(["one", "two"], FileToCsv.LoadCsvFolder(path).Keys.Order());
            Assert.Equal("ä", (await FileToCsv.LoadCsvFolderAsync(path))["one"].Records[0].AsString("id"));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
