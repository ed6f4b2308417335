/*
 * Runs the checks of a content folder, all within the constructor, and keeps what they find. The
 * written tables and texts are read and compiled first. If that fails, only the assets are checked
 * besides, and Design stays null; otherwise the design data, the sources, the help, the
 * benchmarks, the dialogs and the world map follow, and their problems meet in one list. Warnings
 * are kept apart, and missing translations are only sought when FindMissingTexts is called.
 */
using System.Reflection;
using System.Xml.Linq;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Assets;
using Murvel.Platform.Stages;
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;
using Murvel.Tools.Browsing;
using Murvel.Tools.Playing;

namespace Murvel.Tools.Checks;

/// <summary>Finds everything that is wrong in a content folder, and in what the code names of it.</summary>
public sealed class ContentCheck
{
    public const string PatchNotesFile = "text/patch_notes.json";

    private readonly List<ContentProblem> _problems = [];
    private readonly ProblemList _warnings = new();

    /// <param name="assemblies">Further classes that templates may name, beside the game's.</param>
    public ContentCheck(string folder, params Assembly[] assemblies)
    {
        var written = new AuthoredContent(folder);
        var (tables, terms) = (written.ReadTables(), written.ReadTexts());
        // Compiling adds to the same problems as reading, so both must be done before they are
        // counted below.
        AuthoredTrees.CompileInto(tables, written, written.Problems);
        written.ReadFile(PatchNotesFile);
        Texts = new LocalizationStringsDescription(terms);
        if (written.Problems.Count > 0)
        {
            _problems = [.. written.Problems, .. AssetChecker.Check(GameContent.Open(folder, assemblies), Texts.TranslationsOf, _warnings)];
            return;
        }

        // Runs beside the design checks. Each side opens the content for itself, so the two
        // threads don't share one. Reading the task's Result further down waits for it, so the
        // warnings are complete when the constructor ends.
        var templates = Task.Run(() => AssetChecker.Check(GameContent.Open(folder, assemblies), Texts.TranslationsOf, _warnings));
        var assets = new Stage(GameContent.Open(folder, assemblies)).Assets;
        Design = new DesignChecker(written, tables, terms, assets.CheckAddress);
        var code = new CodeMentions(terms, tables.TryGetNode("audio_views"), assets.CheckAddress);
        var found = new ProblemList();
        // The sources are sought beside the content folder, in its parent. The path must therefore
        // not end in a slash: the directory name of "game/content/" is "game/content", not "game".
        foreach (var problem in Design.Problems.Concat(templates.Result).Concat(code.CheckSources(Path.GetDirectoryName(folder)!))
                     .Concat(new HelpCheck(folder, assets.CheckAddress).Check())
                     .Concat(BenchmarkCheck.Check(BenchmarkRun.DescriptionFolder)))
            found.Add(problem);
        DialogList.ReadAll(assets, found.Add);
        // Without the line info, the elements couldn't tell where in the file they stand.
        var worldMap = XDocument.Load(Path.Combine(folder, WorldMapCheck.SceneFile), LoadOptions.SetLineInfo);
        foreach (var problem in WorldMapCheck.Check(worldMap, [.. tables.GetNode("global_map_locations").Keys]))
            found.Add(problem);
        _problems = [.. found.All];
    }

    public IReadOnlyCollection<ContentProblem> Problems => _problems;

    /// <summary>What components in templates say of themselves that is no mistake.</summary>
    public IReadOnlyCollection<ContentProblem> Warnings => _warnings.All;

    /// <summary>Null if the design data couldn't be read.</summary>
    public DesignChecker? Design { get; }

    public LocalizationStringsDescription Texts { get; }

    /// <summary>Apart from the problems: while a feature is tried out, English is enough.</summary>
    public static IEnumerable<ContentProblem> FindMissingTexts(LocalizationStringsDescription texts) =>
        from language in Language.All
        from term in texts.Terms
        where texts.Find(term, language) is null
        select new ContentProblem(new Place($"content/text/strings/{language.Name}"), $"no text for '{term}'");
}
