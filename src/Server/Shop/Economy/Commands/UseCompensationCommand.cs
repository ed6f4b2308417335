/*
 * Splits a comma-separated list of ids and claims the matching open gifts. Ids that match none are
 * passed over silently, so the answer is Ok even if nothing was claimed.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

/// <summary>Claims gifts.</summary>
public sealed class UseCompensationCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.use_compensation)
{
    protected override JsonObject Run(PlayerAccount player, CommandRequest request)
    {
        player.Gifts.Claim(request.Text("compensation_ids", Gifts.LargestBatch * AccountStore.LongestName).Split(','));
        return WithRevision(Reply.Ok(), request);
    }
}
