using Murvel.Tools.Browsing;
using Murvel.Tools.Checks;

namespace Murvel.Tools.Commands;

public sealed class RefsCommand : ICommand
{
    public string Usage => "NAME: tells where content and code name an id, a term or an address, also where a formula makes the name";

    public int Run(string[] args)
    {
        if (args is not [{ Length: > 0 } name])
            return CommandLine.Misused;

        var found = new RefFinder(LocalPath.ProjectRootPath, name).Find();
        foreach (var (place, text) in found)
            Console.WriteLine($"{place}: {text}");
        if (found.Count > 0)
            return 0;

        Console.Error.WriteLine($"Nothing names '{name}'.");
        return CommandLine.Failed;
    }
}
