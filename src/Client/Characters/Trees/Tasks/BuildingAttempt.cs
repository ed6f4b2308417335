using Murvel.Model.Home;

namespace Murvel.Client.Characters;

/// <summary>Tries something with a building, and fails without one.</summary>
public abstract class BuildingAttempt : InstantAction
{
    public SharedBrkBuildingVariable building = new();

    protected sealed override bool Try()
    {
        var model = building.Unwrap; // The result may go into the same variable.
        ClearResult();
        return model is not null && Try(model);
    }

    /// <summary>Of tasks that leave nothing old in their result when they fail.</summary>
    protected virtual void ClearResult()
    {
    }

    protected abstract bool Try(BuildingModel model);
}
