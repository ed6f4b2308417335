using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores a point that is given as seen from a building, if that has a view.</summary>
public sealed class BrkGetBuildingRelativePosition : BuildingAttempt
{
    public SharedVector3 offsetRelativeDirection = new();
    public SharedVector3 storeResult = new();
    public SharedVector3 outBuildingOrigin = new();

    protected override bool Try(BuildingModel model)
    {
        if (Context.EntriesOf(model)?.Origin is { } origin)
        {
            outBuildingOrigin.Value = origin.Position;
            storeResult.Value = origin.Position + Vector3.Transform(offsetRelativeDirection.Value, Euler.ToRotation(model.Rotation));
        }

        return true;
    }
}
