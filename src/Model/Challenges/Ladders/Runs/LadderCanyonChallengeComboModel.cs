using Murvel.Shared.Formulas;

namespace Murvel.Model.Challenges;

/// <summary>A streak of kills, each of which leaves less time for the next. It is shown, but neither saved nor scored.</summary>
public sealed class LadderCanyonChallengeComboModel(double timeGateSec, double timeDecrementPercent, int score)
{
    private double _lastKillTs;

    public LadderCanyonChallengeComboModel(ICanyonComboConfig config)
        : this(config.TimeGateSec, config.TimeDecrementPercent, config.Score)
    {
    }

    public int KillCount { get; private set; }

    /// <summary>Within this time after the last kill the next one goes on with the streak.</summary>
    public double ActualLengthInSec => timeGateSec - KillCount * timeDecrementPercent / 100 * timeGateSec;

    public int Score => KillCount * score;

    public bool IsActive => KillCount > 1;

    public bool IsComplete(double ts) => KillCount > 0 && ActualLengthInSec <= ts - _lastKillTs;

    /// <summary>From 1 at a kill to 0 when the streak ends.</summary>
    public double GetNormalizedProgress(double ts) =>
        ActualLengthInSec > 0 ? Math.Clamp(1 - (ts - _lastKillTs) / ActualLengthInSec, 0, 1) : 0;

    public void AddKill(double killTs)
    {
        if (!IsComplete(killTs))
            (KillCount, _lastKillTs) = (KillCount + 1, killTs);
    }

    public void Reset() => (KillCount, _lastKillTs) = (0, 0);
}
