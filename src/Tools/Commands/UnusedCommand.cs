/*
 * Lists names and keys of the authored content that nothing uses. Run reads the tables, compiles
 * the trees into them, collects what the code of three assemblies uses, and merges the finds of
 * IdleNames and IdleKeys. The finds are warnings, so the exit code is 0 even if there are some.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Server;
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Packages;
using Murvel.Tools.Checks;

namespace Murvel.Tools.Commands;

public sealed class UnusedCommand : ICommand
{
    public string Usage => "[CONTENT]: tells what was made and has no effect: keys that no rule asks for, and what nothing names";

    public int Run(string[] args)
    {
        var folder = Path.GetFullPath(args.FirstOrDefault() ?? ReferencesRepository.AssetsRootPath);
        var written = new AuthoredContent(folder);
        var tables = written.ReadTables();
        // Must come before the search, which works on the tables with the trees in them.
        AuthoredTrees.CompileInto(tables, written, written.Problems);
        var use = new CodeUse([typeof(References).Assembly, typeof(GameManager).Assembly, typeof(GameServer).Assembly]);
        // Finds with a given reason are dropped. Ordinal order by file, then by line, keeps the
        // output the same under each culture.
        var found = new IdleNames(tables, folder, use).Find(written, tables, folder, use).Concat(new IdleKeys(written, tables, use).Found)
            .Where(idle => !IdleReason.IsGiven(Path.GetDirectoryName(folder)!, idle.Place))
            .OrderBy(idle => idle.Place.File, StringComparer.Ordinal).ThenBy(idle => idle.Place.Line).ToList();
        foreach (var (place, what) in found)
            Console.WriteLine($"{place}: warning: nothing uses {what}");
        Console.WriteLine(found.Count == 0 ? "All is used." : $"Unused: {found.Count}");
        return 0;
    }
}
