/*
 * Reads the entity type, transaction id and optional JSON parameters from the request and lets
 * Spending find the price and book it. The client sends no price.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Shop;

/// <summary>Charges gold, once for each transaction.</summary>
public sealed class SpendMoneyCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.spend_money)
{
    private const int LongestParameters = 1024;

    protected override JsonObject Run(PlayerAccount player, CommandRequest request)
    {
        var text = request.Text("params", LongestParameters);
        RawNode? parameters = null;
        // Empty text is allowed and becomes an empty node below, for entity types that need no
        // parameters; text that doesn't parse is refused before anything is booked.
        if (text.Length > 0 && !JSONUtil.TryParseText(text, out parameters))
            throw new CommandException("bad field params");

        return player.Wallet.Answer(new Spending(player, request.Id("entity_type"), request.Id("transaction_id"), parameters ?? []).Pay());
    }
}
