/*
 * Describes each subscription whose start timer is set for this player. An ended one keeps its
 * timer, so it stays in the list, and clients must compare "end_ts" with the time.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

/// <summary>Tells the state of every subscription that the player ever had.</summary>
public sealed class SubscriptionsGetCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.subscriptions_get)
{
    protected override JsonObject Run(PlayerAccount player, CommandRequest request)
    {
        var subscriptions = new Subscriptions(player);
        var states = subscriptions.Bought.ConvertAll(subscriptions.Describe);
        // An empty list means that no timer was ever started, so the flag follows from the count.
        return Reply.Ok(("subscriptions", new JsonArray([.. states])), ("had_any_subscriptions", states.Count > 0));
    }
}
