/*
 * Converts old location files into nodes in memory and writes them only if the whole run has no
 * problem. Problems from the converter, missing inputs and clashes of names gather in one list, so
 * a single run tells them all.
 */
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;
using Murvel.Tools.Converting;

namespace Murvel.Tools.Commands;

public sealed class ConvertCommand : ICommand
{
    public string Usage => "FILE... FOLDER: writes old descriptions of locations, or an old database of their nodes, into the folder as the game reads them";

    public int Run(string[] args)
    {
        // The last argument is the folder, so a single argument leaves no files and counts as
        // misuse.
        if (args is not [.. var files, var folder] || files.Length == 0)
            return CommandLine.Misused;

        var problems = new List<ContentProblem>();
        // Keyed by target path, which reveals two inputs that would become the same file before
        // one could overwrite the other.
        var converted = new Dictionary<string, RawNode>();
        foreach (var file in files)
        {
            if (!File.Exists(file))
            {
                problems.Add(new ContentProblem(new Place(file), "the file is missing"));
                continue;
            }

            foreach (var (name, root) in LocationFormatConverter.Convert(file, File.ReadAllText(file), problems))
            {
                var target = Path.Combine(folder, name);
                // Existing files are never replaced; they have to be moved away before converting
                // again.
                if (File.Exists(target))
                    problems.Add(new ContentProblem(new Place(target), "the file exists already"));
                else if (!converted.TryAdd(target, root))
                    problems.Add(new ContentProblem(new Place(file), $"another of the files becomes {name} too"));
            }
        }

        problems.ForEach(Console.Error.WriteLine);
        // Nothing has been written up to here, so a failure leaves the folder as it was.
        if (problems.Count > 0)
        {
            Console.Error.WriteLine("Nothing was written.");
            return CommandLine.Failed;
        }

        Directory.CreateDirectory(folder);
        foreach (var (target, root) in converted)
        {
            JSONUtil.SaveJSON(root, target);
            Console.WriteLine(target);
        }

        return 0;
    }
}
