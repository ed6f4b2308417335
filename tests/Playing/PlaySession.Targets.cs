using Murvel.Client.Places;

namespace Murvel.Playing;

/// <content>Finding things in a location.</content>
public sealed partial class PlaySession
{
    /// <summary>How many of an item are in the bag.</summary>
    public int Carried(string itemId) => Character.Inventories.StackAmount(itemId);

    /// <summary>The nearest resource whose id has the words in it.</summary>
    public LocationResourceController Resource(string partOfId) =>
        Nearest<LocationResourceController>(resource => resource.ResourceModel.Description.Id.Contains(partOfId, StringComparison.Ordinal));

    /// <summary>The exit of a route, such as "home_to_field".</summary>
    public LocationRouteDecorController Exit(string routeId) => Battle.LocationController.Routes.Single(exit =>
        exit.Route?.Id == routeId && !exit.IsNotUsedForPlayerTracking);

    /// <summary>Waits until the player plays in another scene than the one that does something.</summary>
    public PlaySession UntilArrived(Action<PlaySession> leave)
    {
        var left = Battle;
        leave(this);
        return Until(() => !left.IsPlaying).UntilDone(() => Game.BattleController != left).UntilPlaying();
    }
}
