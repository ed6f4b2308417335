/*
 * Checks the design data and texts, then packs the content and prints the size of each package.
 * Any problem ends the run before packing, with the exit code from CheckCommand.Tell.
 */
using Murvel.Client.Characters;
using Murvel.Model.Core;
using Murvel.Packing;
using Murvel.Shared.Authoring;
using Murvel.Shared.Packages;
using Murvel.Tools.Checks;

namespace Murvel.Tools.Commands;

public sealed class PackCommand : ICommand
{
    public string Usage => "[CONTENT]: checks the content folder and packs the copies that the game carries";

    public int Run(string[] args)
    {
        // The path is shared state: both the reading below and the packing take it from the
        // repository, so it has to be set first.
        if (args.Length > 0)
            ReferencesRepository.AssetsRootPath = Path.GetFullPath(args[0]);

        // Only the packages are checked: no mistake in a template shall keep the game from being built.
        var written = new AuthoredContent(ReferencesRepository.AssetsRootPath);
        written.ReadFile(ContentCheck.PatchNotesFile);
        var tables = written.ReadTables();
        // The trees are compiled into the tables before the design checker sees them, and their
        // problems join those of the content.
        AuthoredTrees.CompileInto(tables, written, written.Problems);
        if (CheckCommand.Tell(new DesignChecker(written, tables, written.ReadTexts()).Problems) is var failed and not 0)
            return failed;

        var options = new OptimizeOptions();
        foreach (var package in PackedContent.Pack(ReferencesRepository.AssetsRootPath, options))
            Console.WriteLine($"{package.Description.PackageFileName}: {package.CompressedData?.Length ?? 0} bytes");

        // The options are handed to the packing and their log is printed once the packages have
        // been gone through.
        options.Log.ForEach(Console.WriteLine);
        return 0;
    }
}
