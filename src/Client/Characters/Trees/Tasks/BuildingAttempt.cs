using Murvel.Model.Home;

namespace Murvel.Client.Characters;

/// <summary>Tries something with a building, and fails without one.</summary>
public abstract class BuildingAttempt : InstantAction
{
    public SharedBrkBuildingVariable building = new();

    protected sealed override bool Try() => building.Unwrap is { } model && Try(model);

    protected abstract bool Try(BuildingModel model);
}
