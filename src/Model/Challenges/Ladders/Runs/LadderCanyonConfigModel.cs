/*
 * Turns the arena's score data into lookups by creature id and by wave number, which the score
 * formulas read through interfaces. The constructor copies the values into private records, so
 * later changes to the data do not reach a model already built. Lookups differ when nothing is
 * found: a wave gives null, while a creature gives a config worth nothing.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Formulas;

namespace Murvel.Model.Challenges;

/// <summary>What kills, combos and seconds are worth in the arena.</summary>
public sealed class LadderCanyonConfigModel : ICanyonLadderConfig
{
    private readonly Dictionary<string, LadderCanyonMobConfigModel> _mobs;
    private readonly Dictionary<int, LadderCanyonWaveConfigModel> _waves;

    /// <exception cref="ArgumentException">A creature or a wave occurs twice, or a wave is incomplete.</exception>
    public LadderCanyonConfigModel(string presetId, LadderCanyonConfigData data)
    {
        PresetId = presetId;
        // Creatures and bosses share one dictionary, so an id that stands in both lists throws
        // just like a repeat within one list. Missing ids become empty strings, and two of them
        // collide as well.
        _mobs = data.MobsConfig.Mobs.Concat(data.MobsConfig.Bosses)
            .Select(mob => new LadderCanyonMobConfigModel(mob.Id ?? string.Empty, mob.Score, mob.ScorePerWave))
            .ToDictionary(mob => mob.Id);
        // The pattern demands both timer and combo before a wave is accepted, so GetWaveConfig
        // never returns a config with half of its parts.
        _waves = data.Waves.ToDictionary(wave => wave.WaveNumber, wave => wave is { Timer: { } timer, Combo: { } combo }
            ? new LadderCanyonWaveConfigModel(
                new LadderCanyonTimerConfigModel(timer.TimeInSec, timer.ScorePerSec),
                new LadderCanyonComboConfigModel(combo.TimeGateSec, combo.TimeDecrementPercent, combo.Score))
            : throw new ArgumentException($"Wave {wave.WaveNumber} lacks its timer or its combo.", nameof(data)));
    }

    public string PresetId { get; }

    public int WavesCount => _waves.Count;

    /// <summary>The first numbered wave of the design data that has no scores. Repeated waves have no number.</summary>
    public static int? FindMissingWave(LadderCanyonConfigData data, References references) => references.CanyonChallengeWaves.Values
        .FirstOrDefault(wave => wave.Number > 0 && !data.Waves.Exists(scored => scored.WaveNumber == wave.Number))?.Number;

    /// <summary>
    /// Null means that the wave has no scores; the caller must handle it.
    /// </summary>
    public ICanyonLadderWaveConfig? GetWaveConfig(int waveNumber) => _waves.GetValueOrDefault(waveNumber);

    public ICanyonLadderMobConfig GetMobConfig(string avatarId)
    {
        if (_mobs.TryGetValue(avatarId, out var mob))
            return mob;

        GameLog.Error("not found ladder mob config:" + avatarId);
        // Scores of 0 let the run go on after the logged error, with the kill adding nothing.
        return new LadderCanyonMobConfigModel(avatarId, 0, 0);
    }

    private sealed record LadderCanyonMobConfigModel(string Id, int Score, int ScorePerWave) : ICanyonLadderMobConfig;

    private sealed record LadderCanyonWaveConfigModel(ICanyonLadderTimerConfig Timer, ICanyonComboConfig Combo) : ICanyonLadderWaveConfig;

    private sealed record LadderCanyonTimerConfigModel(double TimeInSec, int ScorePerSec) : ICanyonLadderTimerConfig;

    private sealed record LadderCanyonComboConfigModel(double TimeGateSec, double TimeDecrementPercent, int Score) : ICanyonComboConfig;
}
