/*
 * Builds the table of one scenario's recorder: a header, then the records in the order they were
 * taken. The metrics' columns follow the recorder's `Metrics`, and each record's values must have
 * that same order, since nothing else ties a value to its heading.
 */
using System.Globalization;
using System.Text;

namespace Murvel.Client.Support;

/// <summary>Writes records as a table: a tab behind each cell, a line for each record.</summary>
public static class BenchmarkRecorderCsvSerializer
{
    public static string SerializeToString(BenchmarkRecorder recorder)
    {
        var output = new StringBuilder();
        // The second log column appears if at least one record has such a text. Header and rows
        // use the same flag, and a record without the text gets an empty cell, so the columns stay
        // aligned.
        var hasDetails = recorder.Records.Exists(static record => record.Log2 is not null);
        WriteLine(output, ["log", .. Optional(hasDetails, "log2"), "frame", "quality", .. recorder.Metrics.Select(metric => metric.Description.Id)]);
        foreach (var record in recorder.Records)
        {
            // Values are rounded to whole numbers of at least two digits: 7.4 becomes "07" and
            // 123.6 becomes "124".
            WriteLine(output,
            [
                record.Log,
                .. Optional(hasDetails, record.Log2 ?? ""),
                record.Frame.ToString(CultureInfo.InvariantCulture),
                record.Quality.ToString(CultureInfo.InvariantCulture),
                .. record.Values.Select(static value => value.ToString("00", CultureInfo.InvariantCulture)),
            ]);
        }

        return output.ToString();
    }

    private static string[] Optional(bool isThere, string cell) => isThere ? [cell] : [];

    private static void WriteLine(StringBuilder output, IEnumerable<string> cells)
    {
        // A text from the game must not add cells or lines.
        foreach (var cell in cells)
            output.Append(cell.Replace('\t', ' ').Replace('\r', ' ').Replace('\n', ' ')).Append('\t');
        output.Append('\n');
    }
}
