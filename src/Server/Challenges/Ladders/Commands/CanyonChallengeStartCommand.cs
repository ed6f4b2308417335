/*
 * Adds the id of the player's run to the shared arena reply. StartRun creates the run or finds the
 * unfinished one, so asking twice gives the same id.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Server.Shop;
using Murvel.Shared.Network;

namespace Murvel.Server.Challenges;

/// <summary>Starts a run in the arena.</summary>
public sealed class CanyonChallengeStartCommand(EconomyStore economy, ProfileStore profiles)
    : CanyonChallengeCommand(economy, profiles, CommandType.canyon_challenge_start)
{
    protected override void Add(JsonObject reply, Ladder ladder) => reply["challenge_id"] = ladder.StartRun();
}
