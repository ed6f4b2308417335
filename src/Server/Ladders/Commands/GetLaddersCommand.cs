/*
 * Goes through the player's ladders in one transaction and describes each by its own current
 * season, so the reply's "data" is a list with one entry per ladder.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Commands;
using Murvel.Server.Economy;
using Murvel.Server.Economy.Commands;
using Murvel.Shared.Network;

namespace Murvel.Server.Ladders.Commands;

/// <summary>Tells the present season of each ladder.</summary>
public sealed class GetLaddersCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.get_ladders)
{
    protected override JsonObject Run(PlayerAccount player, CommandRequest request) =>
        Reply.Ok(("data", RecordJson.Write(Ladder.All(player).Select(ladder => ladder.Describe(ladder.CurrentSeason)))));
}
