/*
 * Checks and scores a run through the spirit cave, inside the economy work of the base class. A
 * run that EndRun turns down leaves no entry, and the base class still answers "ok".
 */
using Murvel.Server.Core;
using Murvel.Server.Shop;
using Murvel.Shared.Data;
using Murvel.Shared.Network;

namespace Murvel.Server.Challenges;

/// <summary>Scores a run through the spirit cave.</summary>
public sealed class SpiritCaveChallengeEndCommand(EconomyStore economy, ProfileStore profiles)
    : ChallengeEndCommand<LadderSpiritCaveChallengeStateData>(economy, profiles, CommandType.spirit_cave_challenge_end)
{
    protected override void End(PlayerAccount player, LadderSpiritCaveChallengeStateData run, LadderPerson person)
    {
        var ladder = Ladder.Find(player, player.References.LadderSystem.SpiritCaveLadderViewId);
        if (!ladder.EndRun(run.ChallengeGuid, run.ChallengeStartTs, run.CompletedRooms.Count))
            return;

        var abilities = new Dictionary<string, int>();
        foreach (var ability in run.Abilities)
        {
            // Abilities come from the client: unknown ids are dropped and levels held in range, so
            // with a MaxLevel of 5 a level of 9 is stored as 5. Of a repeated id the last one
            // stays.
            if (player.References.SpiritCaveAbilities.TryGetValue(ability.Id ?? string.Empty, out var known))
                abilities[known.Id] = Math.Clamp(ability.Level, 0, known.MaxLevel);
        }

        ladder.Enter(RunScores.ScoreSpiritCave(player.References, ladder.CurrentDivision, run), person, abilities);
    }
}
