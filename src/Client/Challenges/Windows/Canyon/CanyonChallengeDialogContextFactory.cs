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
        foreach (var number in Enumerable.Range(Math.Max(0, challenge.WaveNumber), 3).Where(static number => number > 0))
        {
            if (challenge.GetWave(number) is { } wave)
                cards.Add(CreateCard(wave, number, run, manager.RunningWorld));
        }

        return new(
            ladder.ViewDescription.CategoryLocalizationId, run.Score, ladder.QualificationScore, ladder.State.EndTs - manager.TsNow.Now,
            ladder.LadderViewId, cards);
    }

    public static CanyonChallengeFinishDialogContext CreateFinishContext(LadderModel ladder, int waveNumber, int score, int time) =>
        score < ladder.QualificationScore ? new BeforeQualificationContext(ladder, waveNumber, score, time)
        : ladder.PlayerRecordIfHasInLadderRecords is null ? new NowQualifiedContext(ladder, score, time)
        : new RatingContext(ladder, score, time);

    private static WaveCardContext CreateCard(CanyonChallengeWaveDescription wave, int number, LadderCanyonChallengeModel run, World world)
    {
        var (challenge, mobs) = (world.Player.CanyonChallengeModel, wave.MobPack.MobWaves);
        var status = number <= challenge.WaveNumber ? WaveCardStatusContext.PreviousWave
            : number > challenge.WaveNumber + 1 ? WaveCardStatusContext.LockedWave
            : challenge.IsAfterWave() && challenge.IsCanceled ? WaveCardStatusContext.FailedWave
            : WaveCardStatusContext.NextWave;
        var elements = mobs.Select(mob => world.References.Avatars.GetValueOrDefault(mob.AvatarId)?.Element?.Id).OfType<string>()
            .Distinct();
        return new(
            number, wave.Name, mobs.Select(mob => mob.GetMobLevel(number)).DefaultIfEmpty().Max(), [.. elements],
            mobs.Sum(mob => GetMobScore(mob.AvatarId, number, run, world) * mob.Amount), GetTimerBonus(number, run), status);
    }

    private static int GetMobScore(string avatarId, int waveNumber, LadderCanyonChallengeModel run, World world) =>
        run.Config is { } config && world.References.Avatars.GetValueOrDefault(avatarId)?.DeathReward is { } reward
            ? reward.CalculateRewards(world.Player, world).OfType<CanyonChallengeLeaderboardReward>()
                .Sum(kill => CanyonLadderScoreCalculator.GetMobScore(config.GetMobConfig(kill.AvatarId), waveNumber))
            : 0;

    private static int GetTimerBonus(int waveNumber, LadderCanyonChallengeModel run) =>
        run.Config?.GetWaveConfig(waveNumber)?.Timer is not { } timer ? 0
        : run.GetWaveModel(waveNumber) is { IsComplete: true } won ? CanyonLadderScoreCalculator.GetTimerScore(timer, won.WaveState)
        : CanyonLadderScoreCalculator.GetPotentialTimerScore(timer);
}
