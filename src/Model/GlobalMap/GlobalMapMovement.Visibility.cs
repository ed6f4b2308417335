namespace Murvel.Model.GlobalMap;

/// <content>What the map screens show of a place.</content>
public sealed partial class GlobalMapMovement
{
    public bool IsLocationVisible(string mapLocationId)
    {
        if (Events.IsEventOnLocationTimedOut(mapLocationId))
            return false;

        // Awaits ClanPvPModel: an assault base is visible while its assault is active.
        // Awaits ClanPlayerModel: the clan location is visible while the player's state is InClan.
        return mapLocationId != ClanLocationId;
    }

    // Awaits ClanPvPModel: an assault base can be entered only when CheckEnterAssault is Ok.
    // Awaits ClansModel: the clan location can be entered only with clan permission and while the clans' state is Ok.
    public bool CanEnterLocation(string mapLocationId) => IsLocationVisible(mapLocationId);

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
        if (IsWagonLocation(location.Id))
            return localization.GetTermTranslation(_world.Player.Wagon.Description.LocationName);

        // Awaits ClanPvPModel: the name of an assault base.
        // Awaits ClansModel: the clan location bears the name of the player's clan.
        return localization.GetTermTranslation(location.Name);
    }
}
