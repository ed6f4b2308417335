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
        Listen(Player.NavigationMap, nameof(Player.NavigationMap.OnTeleportUnlocked), (GlobalMapLocationDescription _) => DoAutoUpgrade());
        DoAutoUpgrade();
    }

    private void DoAutoUpgrade()
    {
        if (!Player.NavigationMap.IsTeleportationUnlocked(World.GlobalMapMovement.GlobalMapLocationDescription))
            return;
        while (Battle.Location.Buildings.Values.FirstOrDefault(
            static building => building.Description.NextTier is TeleportBuildingDescription)
            is { } site)
            _builderConsole.UpgradeBuilding(site, allowPayFromInbox: false, skipConstructionTime: true);
    }
}
