/*
 * Hands out the id of the player's run together with the scores of the cave. The id has to come
 * back with the finished run, where EndRun looks it up.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Server.Shop;
using Murvel.Shared.Network;

namespace Murvel.Server.Challenges;

/// <summary>Starts a run through the spirit cave.</summary>
public sealed class SpiritCaveChallengeStartCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.spirit_cave_challenge_start)
{
    protected override JsonObject Run(PlayerAccount player, CommandRequest request) => Reply.Ok(
        ("challenge_id", Ladder.Find(player, player.References.LadderSystem.SpiritCaveLadderViewId).StartRun()),
        ("config", RecordJson.Write(player.References.LadderScores.SpiritCaveData)));
}
