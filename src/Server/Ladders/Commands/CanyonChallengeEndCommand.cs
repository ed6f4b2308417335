/*
 * Ends the player's run on the canyon ladder and enters its score for the current season.
 */
using Murvel.Server.Economy;
using Murvel.Server.Storage;
using Murvel.Shared.Data.Ladders.Canyon;
using Murvel.Shared.Network;

namespace Murvel.Server.Ladders.Commands;

/// <summary>Scores a run in the arena.</summary>
public sealed class CanyonChallengeEndCommand(EconomyStore economy, ProfileStore profiles)
    : ChallengeEndCommand<LadderCanyonChallengeStateData>(economy, profiles, CommandType.canyon_challenge_end)
{
    protected override void End(PlayerAccount player, LadderCanyonChallengeStateData run, string playerName, int level)
    {
        var ladder = Ladder.Find(player, player.References.LadderSystem.CanyonLadderViewId);
        // EndRun has to come first: unless it accepts the run's guid and start time, nothing is
        // scored or entered, and the ladder keeps the entries it had.
        if (ladder.EndRun(run.ChallengeGuid, run.ChallengeStartTs))
            ladder.Enter(RunScores.ScoreCanyon(player.References, ladder.CurrentSeason, run), playerName, level, []);
    }
}
