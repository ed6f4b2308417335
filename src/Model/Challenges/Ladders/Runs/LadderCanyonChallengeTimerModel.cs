using Murvel.Shared.Formulas;

namespace Murvel.Model.Challenges;

/// <summary>The time within which a wave earns a bonus.</summary>
public sealed class LadderCanyonChallengeTimerModel(double startTs, ICanyonLadderTimerConfig config)
{
    public double LengthInSec => config.TimeInSec;

    public int ScorePerSec => config.ScorePerSec;

    public double GetRemainingTimeInSec(double ts) => Math.Max(LengthInSec - (ts - startTs), 0);
}
