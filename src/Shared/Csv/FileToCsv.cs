/*
 * Reads CSV files into tables through CsvDescriptor, one file or a whole folder, at once or
 * asynchronously. Both folder loaders share FilesOf and NameOf, so they give the same keys.
 */
namespace Murvel.Shared.Csv;

public static class FileToCsv
{
    public static CsvTable LoadCsvTable(string filepath) => CsvDescriptor.ParseRawCsvWithHeader(File.ReadAllText(filepath));

    /// <summary>The tables directly in a folder, by file name without extension.</summary>
    public static Dictionary<string, CsvTable> LoadCsvFolder(string path) => FilesOf(path).ToDictionary(NameOf, LoadCsvTable);

    public static async Task<CsvTable> LoadCsvTableAsync(string filepath) =>
        CsvDescriptor.ParseRawCsvWithHeader(await File.ReadAllTextAsync(filepath));

    /// <summary>
    /// Reads one file after another, not in parallel; a failure ends the load without a result.
    /// </summary>
    public static async Task<Dictionary<string, CsvTable>> LoadCsvFolderAsync(string path)
    {
        var tables = new Dictionary<string, CsvTable>();
        foreach (var file in FilesOf(path))
            tables.Add(NameOf(file), await LoadCsvTableAsync(file));
        return tables;
    }

    /// <summary>
    /// Subfolders are not searched.
    /// </summary>
    private static string[] FilesOf(string path) => Directory.GetFiles(path, "*.csv");

    private static string NameOf(string file) => Path.GetFileNameWithoutExtension(file);
}
