namespace Murvel.Client.Battle;

/// <content>The ways out of the scene, and what it passes on between the models.</content>
public sealed partial class BattleController
{
    /// <summary>Takes a route at once; checking it and paying for it are left to the caller.</summary>
    public void ChangeLocation(NavigationMapRouteDescription route)
    {
        CleanUpOnLeave();
        Player.NavigationMap.ChangeLocation(route);
    }

    private void CleanUpOnLeave()
    {
        // Awaits BehaviorDesignerManager: recompute the parameters of its pools.

        // Awaits PetController: leave the location.
        Player.Character.LeaveLocation();
        // Awaits ClanPvPManager: finish the player's assault.
        DetachBattleSystems();
    }

    private void HandleLevelChanged(int oldLevel, int newLevel)
    {
        Player.Pets.Pets.UpdateAllPetsLevels();
        Manager.AnalyticsManager.HeroLevelUp(oldLevel, newLevel);
    }

    private void OfferWorkbenchUpgrade(BuildingModel building)
    {
        if (building is WorkbenchBuildingModel)
            Manager.ServerOfferManager?.TryShowPersonalOffer("workbench_upgrade");
    }
}
