using Murvel.Platform.Diagnostics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;

namespace Murvel.Platform.Assets;

/// <summary>
/// Loads every template, scene and other asset of the content, as the game does, lays windows out, and tells all that is wrong at
/// once. Nothing is drawn.
/// </summary>
public static class AssetChecker
{
    public static IReadOnlyList<Problem> Check(Content content)
    {
        var stage = new Stage(content);
        var problems = new ProblemList();
        var place = new Place("content", 0, 0);
        var places = new Dictionary<SceneObject, Place>();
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
            if (stage.Assets.Load<SceneObject>(address) is { } template && WindowChecker.IsWindow(template))
                new WindowChecker(stage, places, problems).Check(template);
        }
        foreach (var (type, address, path) in content.FindAssets())
        {
            place = new Place(content.NameOf(path), 0, 0);
            stage.Assets.Load(type, address);
        }
        return problems.All;
    }
}
