using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Buildings;

/// <summary>Damages a building, and breaks it when no health is left.</summary>
public sealed class BrkDamageBuilding : BuildingAttempt
{
    public SharedInt damage = new();

    protected override bool Try(BuildingModel model)
    {
        if (model.IsBroken || Context.ControllerOf(model) is null)
            return false;
        model.DamageBuilding(damage.Value);
        // Awaits BuilderController: break it through SetBuildingBroken, with effects and without a blast.
        if (model.Health < 1)
            model.SetBroken(true);
        return true;
    }
}
