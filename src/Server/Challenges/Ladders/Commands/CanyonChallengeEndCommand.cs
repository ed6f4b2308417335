/*
 * Turns the record of an arena run into a ladder score, inside the economy work of the base class.
 * EndRun has to come first: it removes the started run and tells whether it counts, and only then
 * is a score entered.
 */
using Murvel.Server.Core;
using Murvel.Server.Shop;
using Murvel.Shared.Data;
using Murvel.Shared.Network;

namespace Murvel.Server.Challenges;

/// <summary>Scores a run in the arena.</summary>
public sealed class CanyonChallengeEndCommand(EconomyStore economy, ProfileStore profiles)
    : ChallengeEndCommand<LadderCanyonChallengeStateData>(economy, profiles, CommandType.canyon_challenge_end)
{
    protected override void End(PlayerAccount player, LadderCanyonChallengeStateData run, LadderPerson person)
    {
        var ladder = Ladder.Find(player, player.References.LadderSystem.CanyonLadderViewId);
        if (ladder.EndRun(run.ChallengeGuid, run.ChallengeStartTs, run.CompletedWaves.Count))
            ladder.Enter(RunScores.ScoreCanyon(player.References, ladder.CurrentSeason, run), person, []);
    }
}
