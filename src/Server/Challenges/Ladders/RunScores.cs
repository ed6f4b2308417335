/*
 * Recomputes the scores of canyon and spirit cave runs from their records. Each method drops
 * repeated or unknown waves or rooms, cuts the kill lists down and passes what remains to the
 * shared calculator. The cuts are written into the run itself, so its records stay changed after
 * the call.
 */
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Formulas;

namespace Murvel.Server.Challenges;

/// <summary>
/// Scores the record of a run with the client's formulas. A record is the player's own word, so it counts no more waves, rooms and
/// kills than the design data has to offer.
/// </summary>
public static class RunScores
{
    public static int ScoreCanyon(References references, long season, LadderCanyonChallengeStateData run)
    {
        var (config, preset) = (references.LadderScores.Canyon, references.CanyonChallengeDescription.GetPreset(season, playerLevel: 0));
        var bosses = references.LadderScores.CanyonData.MobsConfig.Bosses.Select(boss => boss.Id).ToHashSet();
        var score = 0;
        foreach (var wave in run.CompletedWaves.DistinctBy(wave => wave.WaveNumber))
        {
            // The record's wave numbers are one ahead of the preset's: wave 1 is looked up with 0.
            // A wave that either lookup doesn't know scores nothing.
            if (config.GetWaveConfig(wave.WaveNumber) is null || preset.GetWave(wave.WaveNumber - 1) is not { } offered)
                continue;

            // One budget for both lists below, copied because Take uses it up and the design data
            // must keep its amounts.
            var left = new Dictionary<string, int>(offered.MobPack.MobAmounts);
            wave.KillStates = wave.KillStates.FindAll(kill => !bosses.Contains(kill.AvatarId) && Take(left, kill.AvatarId));
            wave.BossKillStates = wave.BossKillStates.FindAll(boss => boss.DamagedHp is >= 0 and <= 1 && Take(left, boss.AvatarId));
            wave.ComboStates = [];
            wave.IsComplete &= wave.EndTs > wave.StartTs;
            score += CanyonLadderScoreCalculator.GetWaveScore(config, new LadderCanyonWaveState(wave));
        }

        return score;
    }

    public static int ScoreSpiritCave(References references, int division, LadderSpiritCaveChallengeStateData run)
    {
        // The largest pack's total bounds each room: packs of 5 + 7 and of 9 give 12. A
        // MaxDivision of 0 means no upper limit.
        var mostKills = references.SpiritCaveMobWaves.Values
            .Where(wave => division >= wave.MinDivision && (wave.MaxDivision == 0 || division <= wave.MaxDivision))
            .GroupBy(wave => wave.MobPackId)
            .Max(pack => pack.Sum(wave => wave.Amount));
        var rooms = references.SpiritCave.GetRoomsCount(division);
        return run.CompletedRooms.Where(room => room.RoomNumber >= 0 && room.RoomNumber < rooms).DistinctBy(room => room.RoomNumber)
            .Sum(room =>
        {
            room.KillStates = [.. room.KillStates.Take(mostKills)];
            return SpiritCaveLadderScoreCalculator.GetRoomScore(
                references.LadderScores.SpiritCave, new LadderSpiritCaveRoomState(room), division);
        });
    }

    /// <summary>
    /// With an amount of 2, the first two kills pass; the third sees 0 and is refused.
    /// </summary>
    private static bool Take(Dictionary<string, int> left, string? avatarId) =>
        avatarId is not null && left.ContainsKey(avatarId) && left[avatarId]-- > 0;
}
