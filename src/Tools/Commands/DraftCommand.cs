/*
 * Writes a draft template for a component class into the content folder, and refuses to replace a
 * file that is there.
 */
using Murvel.Platform.Stages;
using Murvel.Tools.Browsing;

namespace Murvel.Tools.Commands;

public sealed class DraftCommand : ICommand
{
    public string Usage => "VIEW [ADDRESS]: writes a first template for a view class from its fields";

    public int Run(string[] args)
    {
        if (args.Length is not (1 or 2))
            return CommandLine.Misused;
        var content = GameContent.Open();
        if (new Stage(content).Assets.WriteDraft(args[0]) is not { } draft)
        {
            Console.Error.WriteLine($"no component class is called '{args[0]}'");
            return CommandLine.Failed;
        }

        // The last argument names the file: "draft Bar" writes templates/Bar.xml, and "draft Bar
        // hud/bar" writes templates/hud/bar.xml.
        var file = Path.Combine(content.Folder!, "templates", args[^1] + ".xml");
        if (File.Exists(file))
        {
            Console.Error.WriteLine($"{file} exists already");
            return CommandLine.Failed;
        }

        // An address may lead through folders that don't exist yet.
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, draft + "\n");
        Console.WriteLine(file);
        return 0;
    }
}
