/*
 * Answers with the player's open gifts as "batch".
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

/// <summary>Lists the gifts that the player's stored save lacks.</summary>
public sealed class GetCompensationCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.get_compensation)
{
    /// <summary>
    /// Makes the base class run this through SettleAndRunAsync instead of RunAsync, because the
    /// reply lists what is yet to be delivered.
    /// </summary>
    protected override bool ListsDeliveries => true;

    protected override JsonObject Run(PlayerAccount player, CommandRequest request) =>
        Reply.Ok(("batch", RecordJson.Write(player.Gifts.ListOpen())));
}
