/*
 * Prints one row of the design data as JSON, below the place that it comes from. Run reads all
 * tables, then looks for the table and for the row in it; if either is missing, Miss reports it
 * with a suggestion from the names that exist.
 */
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;
using Murvel.Tools.Browsing;

namespace Murvel.Tools.Commands;

public sealed class RowCommand : ICommand
{
    public string Usage => "TABLE ID: prints what the formulas make of a row of the design data";

    public int Run(string[] args)
    {
        if (args is not [var table, var id])
            return CommandLine.Misused;

        var content = new AuthoredContent(LocalPath.AssetsPath);
        var tables = content.ReadTables();
        // Problems are only reported here: the row is still printed if it can be found.
        foreach (var problem in content.Problems)
            Console.Error.WriteLine(problem);
        if (tables.GetValueOrDefault(table) is not RawNode rows)
            return Miss($"There is no table '{table}'{Spelling.Suggest(table, tables.Keys)}");
        if (rows.IndexOf(id) is < 0)
            return Miss($"There is no '{id}' in {table}{Spelling.Suggest(id, rows.Keys)}");

        var (key, row) = rows.GetAt(rows.IndexOf(id));
        // The origin of the key comes first, and that of the row is used if the key has none.
        Console.WriteLine($"{content.Origins.Of(key) ?? content.Origins.Of(row)}");
        Console.WriteLine(JSONUtil.ToJsonText(row, minify: false));
        return 0;
    }

    private static int Miss(string message)
    {
        Console.Error.WriteLine(message);
        return CommandLine.Failed;
    }
}
