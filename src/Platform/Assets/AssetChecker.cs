using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Checks;
using Murvel.Shared.Diagnostics;

namespace Murvel.Platform.Assets;

/// <summary>
/// Loads every template, scene and other asset of the content, as the game does, lays windows out, and tells all that is wrong at
/// once. Nothing is drawn.
/// </summary>
public static class AssetChecker
{
    private const string DraftList = "drafts.txt";

    /// <param name="translations">
    /// A term's texts in all languages, none for an unknown term. The longest has to fit; without this the terms stand for
    /// themselves.
    /// </param>
    /// <param name="warnings">Gets what components find that is no mistake.</param>
    public static IReadOnlyList<ContentProblem> Check(
        Content content, Func<string, IEnumerable<Translation>>? translations = null, ProblemList? warnings = null)
    {
        var stage = new Stage(content);
        if (translations is not null)
        {
            stage.Ui.Translate = term => translations(term).Cast<Translation?>().MaxBy(static text => text!.Value.Value.Length)
                ?? throw new FormatException($"no text for the term '{term}'");
        }
        var problems = new ProblemList();
        var place = new Place("content", 0, 0);
        var places = new Dictionary<SceneObject, Place>();
        var used = new HashSet<string>();
        stage.Assets.Problems = problems;
        stage.Assets.Places = places;
        stage.Log.Written += (level, text, _) =>
        {
            if (level == LogLevel.Error)
                problems.Add(place, text);
        };
        stage.Assets.Templates.CheckRules(problems);
        foreach (var address in stage.Assets.Templates.Addresses)
        {
            place = stage.Assets.Templates.PlaceOf(address);
            if (stage.Assets.Load<SceneObject>(address) is not { } template)
                continue;
            foreach (var component in template.Down<Component>(inactive: true))
            {
                used.Add(component.GetType().Name);
                var context = new AssetValidationContext(problems, warnings, places.GetValueOrDefault(component.Owner, place));
                (component as IValidatedAsset)?.ValidateAsset(context);
            }

            if (WindowList.IsWindow(template))
                new WindowChecker(stage, places, problems).Check(template);
        }
        foreach (var (type, address, path) in content.FindAssets())
        {
            place = new Place(content.NameOf(path), 0, 0);
            stage.Assets.Load(type, address);
        }
        foreach (var (_, path) in content.FindFiles("settings", ".xml"))
        {
            var file = new ContentFile(path, stage.Assets, problems);
            SettingsReader.Read(typeof(object), file);
        }
        CheckDrafts(stage.Assets, used, problems);
        IconBook.Check(problems);
        return problems.All;
    }

    /// <summary>Windows may open as drafts only while they are listed, so that the list shows what is left to do.</summary>
    private static void CheckDrafts(AssetStore assets, HashSet<string> used, ProblemList problems)
    {
        var path = Path.Combine(assets.Content.Folder ?? "", "templates", DraftList);
        if (assets.Content.Folder is null || !Directory.Exists(Path.GetDirectoryName(path)))
            return;
        var listed = File.Exists(path) ? File.ReadAllLines(path).ToList() : [];
        var drafts = WindowList.FindDrafts(assets).Except(used).ToList();
        foreach (var window in drafts.Except(listed))
            problems.Add(new Place(assets.Content.NameOf(path), 0, 0), $"'{window}' has no template and isn't listed here");
        foreach (var window in listed.Except(drafts).Where(static line => line.Length > 0))
            problems.Add(new Place(assets.Content.NameOf(path), listed.IndexOf(window) + 1, 1), $"'{window}' is no draft any more");
    }
}
