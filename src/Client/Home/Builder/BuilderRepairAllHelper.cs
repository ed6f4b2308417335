/*
 * Starts the repair only if the player isn't under attack and some building is broken; otherwise
 * the call does nothing.
 */
using Murvel.Client.Places;

namespace Murvel.Client.Home;

/// <summary>Repairs a whole base at one press.</summary>
public static class BuilderRepairAllHelper
{
    public static void RepairAllIfPossible(BattleController battleController)
    {
        if (!battleController.Player.Invasion.IsUnderAttack && battleController.BuilderController.IsAnyBuildingBroken())
            battleController.BuilderController.RepairAllBuildings();
    }
}
