using Murvel.Model.Home;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the middle of a building, but only during an invasion.</summary>
public sealed class BrkBuildingGetPosition : BuildingAttempt
{
    public SharedVector3 storeResult = new();

    protected override bool Try(BuildingModel model)
    {
        if (!Context.IsInvaded)
            return false;
        storeResult.Value = Context.CenterOf(model);
        return true;
    }
}
