using Murvel.Model.Home;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the origin of a building's view, if it has one.</summary>
public sealed class BrkGetBuildingPosition : BuildingAttempt
{
    public SharedVector3 storeResult = new();

    protected override bool Try(BuildingModel model)
    {
        storeResult.Value = Context.EntriesOf(model)?.Origin.Position ?? storeResult.Value;
        return true;
    }
}
