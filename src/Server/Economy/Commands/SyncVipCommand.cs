/*
 * Answers sync_vip from the player account that the base class hands to Run.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Commands;
using Murvel.Shared.Network;

namespace Murvel.Server.Economy.Commands;

/// <summary>Tells when the player's VIPs end.</summary>
public sealed class SyncVipCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.sync_vip)
{
    /// <summary>
    /// The request is not read here; the account alone fills "data".
    /// </summary>
    protected override JsonObject Run(PlayerAccount player, CommandRequest request) => Reply.Ok(("data", player.Vips.Describe()));
}
