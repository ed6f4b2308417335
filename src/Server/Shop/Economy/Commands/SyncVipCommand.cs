/*
 * Answers with the description of the player's VIP times under "data"; it reads no field of the
 * request and changes nothing itself.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

/// <summary>Tells when the player's VIPs end.</summary>
public sealed class SyncVipCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.sync_vip)
{
    protected override JsonObject Run(PlayerAccount player, CommandRequest request) => Reply.Ok(("data", player.Vips.Describe()));
}
