/*
 * Opens a run on the ladder that the design data names for the spirit cave, and sends its id
 * together with the cave's score data.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Commands;
using Murvel.Server.Economy;
using Murvel.Server.Economy.Commands;
using Murvel.Shared.Network;

namespace Murvel.Server.Ladders.Commands;

/// <summary>Starts a run through the spirit cave.</summary>
public sealed class SpiritCaveChallengeStartCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.spirit_cave_challenge_start)
{
    /// <summary>
    /// StartRun is called while the reply is being built, so each call of Run starts a run.
    /// </summary>
    protected override JsonObject Run(PlayerAccount player, CommandRequest request) => Reply.Ok(
        ("challenge_id", Ladder.Find(player, player.References.LadderSystem.SpiritCaveLadderViewId).StartRun()),
        ("config", RecordJson.Write(player.References.LadderScores.SpiritCaveData)));
}
