using Murvel.Client.Ui.Texts;
using Murvel.Model.Checks;
using Murvel.Platform.Assets;
using Murvel.Shared.Packages;
using Murvel.Tools.Browsing;

namespace Murvel.Tools.Commands;

public sealed class CheckCommand : ICommand
{
    public string Usage => "[CONTENT]: tells everything that is wrong in the content folder";

    public int Run(string[] args)
    {
        var folder = args.FirstOrDefault() ?? ReferencesRepository.AssetsRootPath;
        var problems = CheckPackages(folder).ToList();
        // Texts that can't be read are among the problems already.
        var content = GameContent.Open(folder);
        var templates = problems.Count == 0
            ? AssetChecker.Check(content, GameContent.ReadTexts(folder).TranslationsOf)
            : AssetChecker.Check(content);
        problems.AddRange(templates.Select(static problem => problem.ToString()));
        return Tell(problems);
    }

    /// <summary>What is wrong in the packages alone; no mistake in a template shall keep the game from being built.</summary>
    internal static IEnumerable<string> CheckPackages(string folder) =>
        DesignChecker.Check(folder).Problems.Select(static problem => problem.ToString());

    internal static int Tell(IReadOnlyCollection<string> problems)
    {
        foreach (var problem in problems)
            Console.Error.WriteLine(problem);

        Console.WriteLine(problems.Count == 0 ? "The content is in order." : $"Errors in the content: {problems.Count}");
        return problems.Count == 0 ? 0 : CommandLine.Failed;
    }
}
