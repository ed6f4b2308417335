/*
 * Describes every ladder of the references at its own current season. A ladder the player hasn't
 * entered is listed too, with a score of 0.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Server.Shop;
using Murvel.Shared.Network;

namespace Murvel.Server.Challenges;

/// <summary>Tells the present season of each ladder.</summary>
public sealed class GetLaddersCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.get_ladders)
{
    protected override JsonObject Run(PlayerAccount player, CommandRequest request) =>
        Reply.Ok(("data", RecordJson.Write(Ladder.All(player).Select(ladder => ladder.Describe(ladder.CurrentSeason)))));
}
