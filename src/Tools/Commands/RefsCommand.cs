/*
 * Prints the places that name certain ids, terms or addresses. Run loads a RefFinder with its
 * settings, lets the arguments replace its list of names, searches the project once and then
 * reports name by name.
 */
using Murvel.Platform.Stages;
using Murvel.Tools.Browsing;
using Murvel.Tools.Checks;

namespace Murvel.Tools.Commands;

public sealed class RefsCommand : ICommand
{
    private const string Settings = "refs";

    public string Usage => "NAME...: tells where content and code name ids, terms or addresses, also where a formula makes the name;\n"
        + "    src/Tools/content/settings/refs.xml says where it looks, and for what if no name is given";

    public int Run(string[] args)
    {
        if (new Stage(GameContent.Open()).Assets.Load<RefFinder>(Settings, out var problem) is not { } finder)
        {
            Console.Error.WriteLine(problem ?? "The command 'check' tells what is wrong with its settings.");
            return CommandLine.Failed;
        }

        // Names from the command line replace those of the settings and aren't added to them.
        if (args.Length > 0)
            finder.Assets = [.. args];
        if (finder.Assets.Count == 0 || finder.Assets.Contains(""))
            return CommandLine.Misused;

        // One search serves all names. A name without finds prints an error and makes the exit
        // code Failed, but the loop goes on, so the others are still reported.
        var (found, result) = (finder.Find(LocalPath.ProjectRootPath), 0);
        foreach (var name in finder.Assets)
        {
            foreach (var (place, text) in found[name])
                Console.WriteLine($"{place}: {text}");
            if (found.Contains(name))
                continue;

            Console.Error.WriteLine(finder.SkipIfOnce ? $"At most one place names '{name}'." : $"Nothing names '{name}'.");
            result = CommandLine.Failed;
        }

        return result;
    }
}
