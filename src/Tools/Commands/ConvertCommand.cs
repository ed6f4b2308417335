using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;
using Murvel.Tools.Converting;

namespace Murvel.Tools.Commands;

public sealed class ConvertCommand : ICommand
{
    public string Usage => "FILE... FOLDER: writes old descriptions of locations into the folder, in the format that the game reads";

    public int Run(string[] args)
    {
        if (args is not [.. var files, var folder] || files.Length == 0)
            return CommandLine.Misused;

        var problems = new List<ContentProblem>();
        var converted = new Dictionary<string, RawNode>();
        foreach (var file in files)
        {
            var target = Path.Combine(folder, Path.GetFileName(file));
            if (!File.Exists(file))
                problems.Add(new ContentProblem(new Place(file), "the file is missing"));
            else if (File.Exists(target))
                problems.Add(new ContentProblem(new Place(target), "the file exists already"));
            else if (LocationFormatConverter.Convert(file, File.ReadAllText(file), problems) is { } root && !converted.TryAdd(target, root))
                problems.Add(new ContentProblem(new Place(file), "another of the files has the same name"));
        }

        problems.ForEach(Console.Error.WriteLine);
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
