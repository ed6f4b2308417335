/*
 * Joins what ListPrizes yields for each ladder into one list. Seasons still running, and those in
 * which the player never qualified for a group, don't appear in it.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Server.Shop;
using Murvel.Shared.Network;

namespace Murvel.Server.Challenges;

/// <summary>Lists the seasons whose prizes wait for the player.</summary>
public sealed class GetLaddersRewardsCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.get_ladders_rewards)
{
    protected override bool ListsDeliveries => true;

    protected override JsonObject Run(PlayerAccount player, CommandRequest request) =>
        Reply.Ok(("data", RecordJson.Write(Ladder.All(player).SelectMany(ladder => ladder.ListPrizes()))));
}
