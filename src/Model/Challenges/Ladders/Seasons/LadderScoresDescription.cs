/*
 * Reads the scores for the arena, clan raids and the spirit cave from one node, and checks them
 * against the rest of the design data. The arena and the cave are each kept twice: as plain data,
 * and as a model built from that data for the score formulas. The data must be complete before its
 * model is built, since the models copy what they need.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>The scores that the server hands out when a run starts, and by which it counts the run.</summary>
public sealed class LadderScoresDescription
{
    public LadderScoresDescription(RawNode node, References references)
    {
        var canyon = node.GetNode("canyon");
        CanyonData = new LadderCanyonConfigData
        {
            MobsConfig = ReadMobs(canyon, references),
            Waves = canyon.GetNodeList("waves").ConvertAll(ReadWave),
        };
        Canyon = new LadderCanyonConfigModel(string.Empty, CanyonData);
        // Each numbered wave of the design data must have scores, as GetWaveConfig would otherwise
        // return null for it during a run.
        canyon.Require(
            LadderCanyonConfigModel.FindMissingWave(CanyonData, references) is null, "waves", "a wave of the arena has no scores");

        var clan = node.GetNode("clan");
        (RaidSafe, RaidDefender) = (clan.GetInt("safe"), clan.GetInt("defender"));

        var cave = node.GetNode("spirit_cave");
        SpiritCaveData.MobsConfig.KillScore = cave.GetInt("kill_score");
        // Position decides the division, counted from 1: the third number in the list belongs to
        // division 3.
        SpiritCaveData.MobsConfig.Multipliers =
        [
            .. cave.GetIntList("division_multipliers").Select((multiplier, index) =>
                new LadderSpiritCaveDivisionMultiplierConfigData { Division = index + 1, KillScoreMultiplier = multiplier }),
        ];
        // Comes after the two assignments above, because the model reads the kill score and
        // multipliers in its constructor.
        SpiritCave = new LadderSpiritCaveConfigModel(SpiritCaveData);
        var divisions = references.LadderViews[references.LadderSystem.SpiritCaveLadderViewId].MaxDivision;
        // Without this check, a list that is too short would quietly give the last divisions a
        // multiplier of 1.
        cave.Require(SpiritCaveData.MobsConfig.Multipliers.Count == divisions, "division_multipliers", "needs one for each division");
    }

    public LadderCanyonConfigData CanyonData { get; }

    public LadderCanyonConfigModel Canyon { get; }

    public LadderSpiritCaveConfigData SpiritCaveData { get; } = new();

    public LadderSpiritCaveConfigModel SpiritCave { get; }

    /// <summary>For a safe that a raider carries off.</summary>
    public int RaidSafe { get; }

    /// <summary>For a defender who falls in a raid.</summary>
    public int RaidDefender { get; }

    /// <summary>Every creature that the arena sends has a score.</summary>
    private static LadderCanyonMobsConfigData ReadMobs(RawNode canyon, References references)
    {
        var bosses = canyon.GetIds<AvatarDescription>("boss_ids");
        // Except removes the bosses and also repeated ids, so a creature that appears in several
        // waves is listed once. LadderCanyonConfigModel needs this, as it throws on an id that
        // occurs twice.
        var mobs = references.CanyonChallengeMobWaves.Values.Select(wave => wave.AvatarId).Except(bosses);
        return new() { Mobs = Score(mobs, canyon.GetNode("mob")), Bosses = Score(bosses, canyon.GetNode("boss")) };

        // All ids of a group share the same two scores; only bosses and ordinary creatures differ.
        static List<LadderCanyonMobData> Score(IEnumerable<string> ids, RawNode scores) =>
            [.. ids.Select(id =>
                new LadderCanyonMobData { Id = id, Score = scores.GetInt("score"), ScorePerWave = scores.GetInt("score_per_wave") })];
    }

    private static LadderCanyonWaveConfigData ReadWave(RawNode wave)
    {
        var (timer, combo) = (wave.GetNode("timer"), wave.GetNode("combo"));
        return new()
        {
            WaveNumber = wave.GetInt("wave_number"),
            Timer = new() { TimeInSec = timer.GetDouble("time_in_sec"), ScorePerSec = timer.GetInt("score_per_sec") },
            Combo = new()
            {
                TimeGateSec = combo.GetDouble("time_gate_sec"),
                TimeDecrementPercent = combo.GetDouble("time_decrement_percent"),
                Score = combo.GetInt("score"),
            },
        };
    }
}
