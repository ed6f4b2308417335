namespace Murvel.Shared.Formulas;

/// <summary>What the score of a canyon challenge depends on.</summary>
public interface ICanyonLadderConfig
{
    int WavesCount { get; }

    /// <summary>None for a wave that has no scores.</summary>
    ICanyonLadderWaveConfig? GetWaveConfig(int waveNumber);

    ICanyonLadderMobConfig GetMobConfig(string avatarId);
}

public interface ICanyonLadderWaveConfig
{
    ICanyonComboConfig Combo { get; }

    ICanyonLadderTimerConfig Timer { get; }
}

public interface ICanyonLadderMobConfig
{
    string Id { get; }

    int Score { get; }

    int ScorePerWave { get; }
}

public interface ICanyonComboConfig
{
    /// <summary>Seconds within which the next kill must follow.</summary>
    double TimeGateSec { get; }

    /// <summary>How much of that time each kill takes away.</summary>
    double TimeDecrementPercent { get; }

    int Score { get; }
}

public interface ICanyonLadderTimerConfig
{
    double TimeInSec { get; }

    int ScorePerSec { get; }
}

public interface ICanyonLadderChallengeState
{
    IEnumerable<ICanyonLadderWaveState> Waves { get; }
}

public interface ICanyonLadderWaveState
{
    int WaveNumber { get; }

    IEnumerable<ICanyonLadderMobKillState> KillStates { get; }

    IEnumerable<ICanyonLadderBossKillState> BossKillStates { get; }

    IEnumerable<ICanyonLadderComboState> ComboStates { get; }

    bool IsComplete { get; }

    /// <summary>Seconds.</summary>
    double WaveStartTs { get; }

    double WaveEndTs { get; }
}

public interface ICanyonLadderMobKillState
{
    string AvatarId { get; }

    /// <summary>Seconds.</summary>
    double KillTs { get; }
}

public interface ICanyonLadderBossKillState : ICanyonLadderMobKillState
{
    /// <summary>The share of the boss's health that was taken.</summary>
    double DamagedHp { get; }
}

public interface ICanyonLadderComboState
{
    int Count { get; }
}
