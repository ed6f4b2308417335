namespace Murvel.Client.Challenges;

/// <summary>What the arena's window shows.</summary>
/// <param name="Title">A term.</param>
/// <param name="SeasonEndTs">Seconds that are left of the season.</param>
public sealed record CanyonChallengeDialogContext(
    string Title, int CurrentScore, int RequiredToQualificationScore, double SeasonEndTs, string LadderViewId, List<WaveCardContext> Waves);

public sealed record WaveCardContext(
    int Number, string Title, int MobsMaxLevel, string[] MobElements, int Score, int TimeBonus, WaveCardStatusContext Status);

public enum WaveCardStatusContext
{
    NextWave = 0,
    PreviousWave = 1,
    LockedWave = 2,
    FailedWave = 3,
}
