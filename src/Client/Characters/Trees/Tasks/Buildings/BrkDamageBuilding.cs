/*
 * Takes health from an intact building that has a view, then has the builder controller break it
 * if too little is left.
 */
using Murvel.Model.Home;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Damages a building, and breaks it when no health is left.</summary>
public sealed class BrkDamageBuilding : BuildingAttempt
{
    public SharedInt damage = new();

    protected override bool Try(BuildingModel model)
    {
        // Broken or viewless buildings fail before any damage is dealt.
        if (model.IsBroken || Context.ControllerOf(model) is null)
            return false;
        model.DamageBuilding(damage.Value);
        // Any remainder below 1 counts as none.
        if (model.Health < 1)
            Context.BattleController.BuilderController.SetBuildingBroken(model, broken: true, blast: false, showEffects: true);
        return true;
    }
}
