/*
 * Starts at the owner of the building's view component and follows childPath down one name at a
 * time, failing if a step finds nothing.
 */
using Murvel.Model.Home;
using Murvel.Platform.Behaviors;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Stores the object of a building's view, or one at a path below it.</summary>
public sealed class BrkGetBuildingSceneObject : BuildingAttempt
{
    public SharedString childPath = new();
    public SharedSceneObject storeResult = new();

    protected override void ClearResult() => storeResult.Value = null;

    protected override bool Try(BuildingModel model)
    {
        var found = (Context.ControllerOf(model) as Component)?.Owner;
        // Empty segments are dropped: "/a//b" looks up a, then b below it, and a path without
        // names keeps the view's own object.
        foreach (var name in childPath.Text().Split('/', StringSplitOptions.RemoveEmptyEntries))
            found = found?.Find(name);
        return (storeResult.Value = found) is not null;
    }
}
