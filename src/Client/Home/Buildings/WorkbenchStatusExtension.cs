/*
 * Tells from a workbench's present state whether its output is blocked, and whether the player has
 * a pet that can work at it.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Client.Home;

/// <summary>Why a workbench with orders may stand still.</summary>
public static class WorkbenchStatusExtension
{
    /// <summary>It has no room for what it makes.</summary>
    public static bool IsFull(this RegularWorkbench workbench) =>
        !workbench.IsProducing() && workbench.CraftQueue.Count > 0 && !workbench.CanOutputToWarehouse()
            && (!workbench.IsSwitchedOff || workbench.HasOutput());

    /// <summary>
    /// Also true when no particular skill is needed, that is without a work task or with one
    /// enabled for all.
    /// </summary>
    public static bool HasAnyWorkerWithRequiredSkill(this BaseWorkbench workbench, World world)
    {
        if (workbench.Description.WorkTask is not { EnabledForAll: false } task)
            return true;
        foreach (var pet in world.Player.Pets.PetWorkers.WorkersList)
        {
            if (pet.WorkTasks.ContainsKey(task))
                return true;
        }

        return false;
    }
}
