/*
 * Writes tables as text, replacing existing files.
 */
namespace Murvel.Shared.Csv;

public static class CsvToFile
{
    public static void SaveCsvTable(string filepath, CsvTable table, string end = "\n") =>
        File.WriteAllText(filepath, table.ToString(end));

    /// <summary>
    /// Creates the folder if needed; files already there under other names stay, and a later
    /// LoadCsvFolder would read them too.
    /// </summary>
    public static void SaveCsvFolder(string path, IReadOnlyDictionary<string, CsvTable> tables, string end = "\n")
    {
        Directory.CreateDirectory(path);
        foreach (var (name, table) in tables)
            SaveCsvTable(Path.Combine(path, name + ".csv"), table, end);
    }
}
