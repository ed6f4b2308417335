/*
 * Reports the player's location to the clan when a battle starts and again whenever the clan
 * connection is authenticated or a clan is entered. On the grounds of the player's own clan it
 * also watches membership and permissions, and sends the player away once either is lost. The
 * constructor sets all of this up.
 */
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Client.Company;

/// <summary>Tells the clan where its member is, and sends whoever is no longer one home from the clan's grounds.</summary>
public sealed class ClanVisitController : BattleBehaviour, IBattlePart
{
    public ClanVisitController(BattleController battle) : base(battle)
    {
        var (clans, own) = (Manager.ClanManager, Player.Clan);
        Listen(clans, nameof(clans.OnAuth), ReportLocation);
        Listen(clans, nameof(clans.OnClanCreated), ReportLocation);
        Listen(clans, nameof(clans.OnJoinRequestAccepted), ReportLocation);
        // Connects only after the listeners are in place, so that the report which follows
        // authentication isn't missed.
        if (own.HasActivity)
            clans.NetController.Connect();
        // For a connection that is already authenticated; otherwise it does nothing, and OnAuth
        // brings the report later.
        ReportLocation();
        if (!battle.Location.IsMyClanBase)
            return;

        Listen(own, nameof(own.OnStateChange), LeaveUnlessMember);
        Listen(own, nameof(own.OnPermissionChange), LeaveUnlessMember);
        // Membership may have ended before the listeners were added, so it is checked once right
        // away.
        LeaveUnlessMember();
    }

    private void ReportLocation()
    {
        if (Manager.ClanManager.IsAuthenticated)
            Manager.ClanManager.LocationUpdate();
    }

    private void LeaveUnlessMember()
    {
        // Both must hold to stay: a member whose permission is denied has to leave too.
        if (Player.Clan is { ClanPermissionDenied: false, State: PlayerClanState.InClan })
            return;

        Manager.DialogsManager.CloseAllDialogs();
        Battle.ChangeLocation(Player.NavigationMap.Description.LoadGameSpawnRoute);
    }
}
