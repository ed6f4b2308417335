/*
 * Builds the contexts for the arena's windows from two models: the player's challenge, which knows
 * the waves and how far the run has come, and the ladder's, which holds the score and the server's
 * config. Create picks up to three waves and has CreateCard work out level, elements, score, bonus
 * and status of each. Nothing is kept between calls, so a context is a snapshot. The contexts for
 * a finished run only need the ladder and the values passed in.
 */
using Murvel.Client.Core;
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Shared.Formulas;

namespace Murvel.Client.Challenges;

/// <summary>Collects what the arena's windows show.</summary>
public static class CanyonChallengeDialogContextFactory
{
    public static LadderModel? GetLadder(GameManager manager) =>
        manager.LadderManager.GetLadderModelByViewId(manager.RunningWorld.References.LadderSystem.CanyonLadderViewId);

    /// <summary>Null while there is no ladder.</summary>
    public static CanyonChallengeDialogContext? Create(GameManager manager)
    {
        if (GetLadder(manager) is not { } ladder)
            return null;

        var (challenge, run) = (manager.RunningPlayer.CanyonChallengeModel, manager.LadderManager.CanyonLadderManager.Model);
        List<WaveCardContext> cards = [];
        // After wave 4 this gives 4, 5 and 6; before the first wave it gives 1 and 2, as 0 is
        // filtered out. A number for which the challenge has no wave gets no card.
        foreach (var number in Enumerable.Range(Math.Max(0, challenge.WaveNumber), 3).Where(static number => number > 0))
        {
            if (challenge.GetWave(number) is { } wave)
                cards.Add(CreateCard(wave, number, run, manager));
        }

        // The season's end is turned into time left: an end at 5000 with now at 4400 gives 600.
        return new(
            ladder.ViewDescription.CategoryLocalizationId, run.Score, ladder.QualificationScore, ladder.State.EndTs - manager.TsNow.Now,
            ladder.LadderViewId, cards);
    }

    /// <inheritdoc cref="Create"/>
    public static CanyonChallengeFinishDialogContext? CreateBeforeQualificationContext(
        int waveNumber, int score, int time, GameManager manager) =>
        GetLadder(manager) is { } ladder ? new BeforeQualificationContext(ladder, waveNumber, score, time) : null;

    /// <inheritdoc cref="Create"/>
    public static CanyonChallengeFinishDialogContext? CreateNowQualifiedContext(int score, int time, GameManager manager) =>
        GetLadder(manager) is { } ladder ? new NowQualifiedContext(ladder, score, time) : null;

    /// <inheritdoc cref="Create"/>
    public static CanyonChallengeFinishDialogContext? CreateRatingContext(int score, int time, GameManager manager) =>
        GetLadder(manager) is { } ladder ? new RatingContext(ladder, score, time) : null;

    /// <summary>Of those who come in a wave, each once.</summary>
    public static HashSet<string> GetMobsElements(int waveNumber, CanyonChallengeModel model, GameManager manager) =>
    [
        .. MobsOf(waveNumber, model).Select(mob => manager.RunningWorld.References.Avatars.GetValueOrDefault(mob.AvatarId)?.Element?.Id)
            .OfType<string>(),
    ];

    /// <summary>What all who come in a wave are worth; 0 before the server has told.</summary>
    public static int GetScoreForWave(
        int waveNumber, CanyonChallengeModel model, LadderCanyonChallengeModel canyonLadderModel, GameManager manager) =>
        MobsOf(waveNumber, model).Sum(mob => GetMobScore(mob.AvatarId, waveNumber, canyonLadderModel, manager.RunningWorld) * mob.Amount);

    /// <summary>
    /// Without a config or a timer for the wave the bonus is 0. A completed wave gets the bonus
    /// worked out from its recorded state, any other the potential one.
    /// </summary>
    public static int GetTimerBonus(int waveNumber, LadderCanyonChallengeModel canyonLadderModel) =>
        canyonLadderModel.Config?.GetWaveConfig(waveNumber)?.Timer is not { } timer ? 0
        : canyonLadderModel.GetWaveModel(waveNumber) is { IsComplete: true } won ? CanyonLadderScoreCalculator.GetTimerScore(timer, won.WaveState)
        : CanyonLadderScoreCalculator.GetPotentialTimerScore(timer);

    private static WaveCardContext CreateCard(
        CanyonChallengeWaveDescription wave, int number, LadderCanyonChallengeModel run, GameManager manager)
    {
        var challenge = manager.RunningPlayer.CanyonChallengeModel;
        // The order of the cases matters: "failed" is reached only by the wave right after the
        // current number. With WaveNumber 4, wave 4 is previous, 6 is locked, and 5 is failed if
        // the run was canceled after a wave, else next.
        var status = number <= challenge.WaveNumber ? WaveCardStatusContext.PreviousWave
            : number > challenge.WaveNumber + 1 ? WaveCardStatusContext.LockedWave
            : challenge.IsAfterWave() && challenge.IsCanceled ? WaveCardStatusContext.FailedWave
            : WaveCardStatusContext.NextWave;
        // DefaultIfEmpty makes the level 0 for a wave without mobs, where Max alone would throw.
        return new(
            number, wave.Name, wave.MobPack.MobWaves.Select(mob => mob.GetMobLevel(number)).DefaultIfEmpty().Max(),
            [.. GetMobsElements(number, challenge, manager)], GetScoreForWave(number, challenge, run, manager), GetTimerBonus(number, run),
            status);
    }

    /// <summary>
    /// A missing wave yields an empty list, so its score is 0 and its set of elements empty.
    /// </summary>
    private static IEnumerable<CanyonChallengeMobWaveDescription> MobsOf(int waveNumber, CanyonChallengeModel model) =>
        model.GetWave(waveNumber)?.MobPack.MobWaves ?? [];

    /// <summary>
    /// The score comes from the mob's death reward: only leaderboard rewards count, and each is
    /// looked up by the avatar it names, not by the mob's own. Two such rewards worth 10 and 5 give
    /// 15, and GetScoreForWave makes that 45 for an amount of 3. Without a config, a known avatar
    /// or a reward it is 0.
    /// </summary>
    private static int GetMobScore(string avatarId, int waveNumber, LadderCanyonChallengeModel run, World world) =>
        run.Config is { } config && world.References.Avatars.GetValueOrDefault(avatarId)?.DeathReward is { } reward
            ? reward.CalculateRewards(world.Player, world).OfType<CanyonChallengeLeaderboardReward>()
                .Sum(kill => CanyonLadderScoreCalculator.GetMobScore(config.GetMobConfig(kill.AvatarId), waveNumber))
            : 0;
}
