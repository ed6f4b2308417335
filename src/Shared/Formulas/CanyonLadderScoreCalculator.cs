/*
 * Scores a canyon challenge by summing its waves. A wave's score joins its kills, boss damage,
 * combos and leftover time, with the rates taken from the config and the counts from the state.
 * Nothing is kept between calls, so each part can also be computed alone.
 */
namespace Murvel.Shared.Formulas;

public static class CanyonLadderScoreCalculator
{
    public static int GetScore(ICanyonLadderConfig config, ICanyonLadderChallengeState state) =>
        state.Waves.Sum(wave => GetWaveScore(config, wave));

    public static int GetWaveScore(ICanyonLadderConfig config, ICanyonLadderWaveState wave)
    {
        var kills = wave.KillStates.Sum(kill => GetMobScore(config.GetMobConfig(kill.AvatarId), wave.WaveNumber))
            + wave.BossKillStates.Sum(boss => GetBossScore(config.GetMobConfig(boss.AvatarId), boss, wave.WaveNumber));
        // Without a wave config only the kills count; combos and the timer have no rates to use.
        return config.GetWaveConfig(wave.WaveNumber) is { } waveConfig
            ? kills + wave.ComboStates.Sum(combo => GetComboScore(waveConfig.Combo, combo)) + GetTimerScore(waveConfig.Timer, wave)
            : kills;
    }

    /// <summary>
    /// The first wave already carries one bonus: score 10 with 2 per wave gives 16 in wave 3.
    /// </summary>
    public static int GetMobScore(ICanyonLadderMobConfig mob, int waveNumber) => mob.Score + waveNumber * mob.ScorePerWave;

    /// <summary>The taken share of the boss's score; halves go to the even neighbour.</summary>
    public static int GetBossScore(ICanyonLadderMobConfig mob, ICanyonLadderBossKillState boss, int waveNumber) =>
        (int)Math.Round(boss.DamagedHp * GetMobScore(mob, waveNumber));

    public static int GetComboScore(ICanyonComboConfig config, ICanyonLadderComboState combo) => combo.Count * config.Score;

    /// <summary>Rewards every second, begun ones too, that a finished wave left over.</summary>
    public static int GetTimerScore(ICanyonLadderTimerConfig timer, ICanyonLadderWaveState wave)
    {
        var left = timer.TimeInSec - (wave.WaveEndTs - wave.WaveStartTs);
        if (!wave.IsComplete || left <= 0)
            return 0;

        // Rounding up can pass the limit: of 30.5 seconds, 30.2 left at 10 each would give 310, so
        // it is capped at 305.
        return (int)Math.Clamp(Math.Ceiling(left) * timer.ScorePerSec, 0, timer.TimeInSec * timer.ScorePerSec);
    }

    /// <summary>
    /// A fraction of a second in the limit is dropped before multiplying.
    /// </summary>
    public static int GetPotentialTimerScore(ICanyonLadderTimerConfig timer) => timer.ScorePerSec * (int)timer.TimeInSec;

    /// <summary>Seconds for all waves.</summary>
    public static int GetTotalTime(ICanyonLadderConfig config) =>
        Enumerable.Range(1, config.WavesCount).Sum(wave => (int)(config.GetWaveConfig(wave)?.Timer.TimeInSec ?? 0));
}
