using Murvel.Platform.Assets;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Templates;

/// <summary>
/// Builds every template and scene of the content, as the game does, and tells all that is wrong at once. Needs no window.
/// </summary>
public static class TemplateChecker
{
    public static IReadOnlyList<Problem> Check(Content content)
    {
        var stage = new Stage(content);
        var problems = new ProblemList();
        var place = new Place("content", 0, 0);
        stage.Assets.Problems = problems;
        stage.Log.Written += (level, text, _) =>
        {
            if (level == LogLevel.Error)
                problems.Add(place, text);
        };
        stage.Assets.Templates.CheckRules(problems);
        foreach (var address in stage.Assets.Templates.Addresses)
        {
            place = stage.Assets.Templates.PlaceOf(address);
            stage.Assets.Load<SceneObject>(address);
        }
        return problems.All;
    }
}
