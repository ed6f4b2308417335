/*
 * Decides from event timers, clan state and the wagon's place which map locations are shown, which
 * can be entered and what name they carry. Entering builds on visibility: CanEnterLocation asks
 * IsLocationVisible first and then adds stricter tests for assault bases and the clan base. The
 * IsWagonLocation overloads negate one of these two answers each, for the place where the wagon
 * stands.
 */
using Murvel.Model.Company;
using Murvel.Shared.Data;

namespace Murvel.Model.Places;

/// <content>What the map screens show of a place.</content>
public sealed partial class GlobalMapMovement
{
    public bool IsLocationVisible(string mapLocationId)
    {
        if (Events.IsEventOnLocationTimedOut(mapLocationId))
            return false;

        // An assault base is judged by its own state alone; the clan test below doesn't reach it.
        if (_world.Player.ClanPvP.IsAssaultBase(mapLocationId))
            return _world.Player.ClanPvP.IsAssaultBaseActive(mapLocationId);
        return mapLocationId != ClanLocationId || _world.Player.Clan.State == PlayerClanState.InClan;
    }

    public bool CanEnterLocation(string mapLocationId)
    {
        if (!IsLocationVisible(mapLocationId))
            return false;

        if (_world.Player.ClanPvP.IsAssaultBase(mapLocationId))
            return _world.Player.ClanPvP.CheckEnterAssault(mapLocationId) == CheckEnterAssaultState.Ok;
        // && binds tighter than ||: a place other than the clan base passes at once, while the
        // clan base needs both conditions. Membership was already tested by IsLocationVisible.
        return mapLocationId != ClanLocationId || !_world.Player.Clan.ClanPermissionDenied && _world.Clans.SystemState == ClanSystemState.Ok;
    }

    public bool CanEnterCurrentLocation() => CanEnterLocation(GlobalMapLocationDescription.Id);

    /// <summary>Nothing but the wagon is to be seen there.</summary>
    public bool IsWagonLocation(string mapLocationId) =>
        _world.Player.Wagon.GlobalMapLocationId == mapLocationId && !IsLocationVisible(mapLocationId);

    /// <summary>Nothing but the wagon can be visited there.</summary>
    public bool IsWagonLocation(GlobalMapLocationDescription location) =>
        _world.Player.Wagon.GlobalMapLocationId == location.Id && !CanEnterLocation(location.Id);

    public string GetLocationLocalizedName(GlobalMapLocationDescription location)
    {
        var localization = _world.Providers.Localization;
        // Passing the id picks the overload that tests visibility. A place that is shown but can't
        // be entered therefore isn't named after the wagon that stands there.
        if (IsWagonLocation(location.Id))
            return localization.GetTermTranslation(_world.Player.Wagon.Description.LocationName);

        if (_world.Player.ClanPvP.TryGetAssaultBaseName(location.Id) is { } enemy)
            return enemy;
        if (location.Id == ClanLocationId && _world.Clans.MyClan is { } clan)
            return clan.ClanName;
        return localization.GetTermTranslation(location.Name);
    }
}
