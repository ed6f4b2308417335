using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Assets;
using Murvel.Platform.Stages;
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Packages;
using Murvel.Shared.Serialization;
using Murvel.Tools.Browsing;
using Murvel.Tools.Checks;

namespace Murvel.Tools.Commands;

public sealed class CheckCommand : ICommand
{
    public string Usage => "[CONTENT]: tells everything that is wrong in the content folder, and what it doesn't use or lacks";

    public int Run(string[] args)
    {
        var folder = Path.GetFullPath(args.FirstOrDefault() ?? ReferencesRepository.AssetsRootPath);
        var written = new AuthoredContent(folder);
        var (tables, terms) = (written.ReadTables(), written.ReadTexts());
        AuthoredTrees.CompileInto(tables, written, written.Problems);
        written.ReadFile(PackCommand.PatchNotesFile);
        var content = GameContent.Open(folder);
        var texts = new LocalizationStringsDescription(terms);
        if (written.Problems.Count > 0)
            return Tell([.. written.Problems, .. AssetChecker.Check(content, texts.TranslationsOf)]);

        var templates = Task.Run(() => AssetChecker.Check(content, texts.TranslationsOf));
        var assets = new Stage(GameContent.Open(folder)).Assets;
        var design = new DesignChecker(written, tables, terms, assets.CheckAddress);
        var code = new CodeMentions(terms, tables.TryGetNode("audio_views"), assets.CheckAddress);
        var problems = new ProblemList();
        foreach (var problem in design.Problems.Concat(templates.Result).Concat(code.CheckSources(Path.GetDirectoryName(folder)!)))
            problems.Add(problem);
        DialogList.ReadAll(assets, problems.Add);

        TellGaps(design, texts);
        return Tell(problems.All);
    }

    internal static int Tell(IReadOnlyCollection<ContentProblem> problems)
    {
        foreach (var problem in problems)
            Console.Error.WriteLine(problem);

        Console.WriteLine(problems.Count == 0 ? "The content is in order." : $"Errors in the content: {problems.Count}");
        return problems.Count == 0 ? 0 : CommandLine.Failed;
    }

    /// <summary>What is no mistake, but shows where content can grow.</summary>
    private static void TellGaps(DesignChecker design, LocalizationStringsDescription texts)
    {
        if (design.EmptyTables.Count > 0)
            Console.WriteLine($"Empty tables: {string.Join(", ", design.EmptyTables)}");
        foreach (var kinds in design.UnusedKinds)
            Console.WriteLine($"Unused kinds of {kinds.Key.Name}: {string.Join(", ", kinds)}");
        foreach (var language in Language.All)
        {
            if (texts.Strings.Keys.Count(term => texts.Find(term, language) is null) is > 0 and var lacking)
                Console.WriteLine($"{language.Name} lacks {lacking} of {texts.Strings.Count} texts.");
        }
    }
}
