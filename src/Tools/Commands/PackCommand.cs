using Murvel.Shared.Packages;
using Murvel.Tools.Packages;

namespace Murvel.Tools.Commands;

public sealed class PackCommand : ICommand
{
    public string Usage => "[CONTENT]: checks the content folder and packs the copies that the game carries";

    public int Run(string[] args)
    {
        if (args.Length > 0)
            ReferencesRepository.AssetsRootPath = Path.GetFullPath(args[0]);
        if (CheckCommand.Tell(CheckCommand.CheckPackages(ReferencesRepository.AssetsRootPath).ToList()) is var failed and not 0)
            return failed;

        var options = new OptimizeOptions();
        foreach (var package in ReferencesOrganizer.BuildPackagesData(onlyRawNode: false, options))
        {
            var revision = ReferencesOrganizer.SaveBuiltinExport(package);
            Console.WriteLine($"{package.Description.PackageFileName}: {package.CompressedData?.Length ?? 0} bytes, revision {revision}");
        }

        options.Log.ForEach(Console.WriteLine);
        return 0;
    }
}
