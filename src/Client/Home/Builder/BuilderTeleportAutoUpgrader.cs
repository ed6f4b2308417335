/*
 * Upgrades, without construction time, the buildings of the current location whose next tier is a
 * teleport, once teleportation there is unlocked. One pass runs on construction and another on
 * each unlock event for this location. Both go through the same check of the navigation map, so a
 * pass made too early does nothing.
 */
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Home;

/// <summary>Finishes the teleports of a location to which the player has got the way by other means.</summary>
public sealed class BuilderTeleportAutoUpgrader : BattleBehaviour
{
    private readonly IBuilderConsole _builderConsole;

    public BuilderTeleportAutoUpgrader(BattleController battle, IBuilderConsole builderConsole)
        : base(battle)
    {
        _builderConsole = builderConsole;
        Listen(Player.NavigationMap, nameof(Player.NavigationMap.OnTeleportUnlocked), OnTeleportUnlocked);
        // An unlock that came before the listener was added raises no event here, so the state is
        // checked once at the start.
        DoAutoUpgrade();
    }

    private void OnTeleportUnlocked(GlobalMapLocationDescription location)
    {
        if (location.Id == World.GlobalMapMovement.GlobalMapLocationDescription.Id)
            DoAutoUpgrade();
    }

    private void DoAutoUpgrade()
    {
        if (!Player.NavigationMap.IsTeleportationUnlocked(World.GlobalMapMovement.GlobalMapLocationDescription))
            return;
        foreach (var building in Battle.Location.Buildings.ValuesToListAlloc)
        {
            // A building with no next tier fails this test too and is passed over.
            if (building.Description.NextTier is TeleportBuildingDescription)
                _builderConsole.UpgradeBuilding(building, allowPayFromInbox: false, skipConstructionTime: true);
        }
    }
}
