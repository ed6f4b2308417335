/*
 * Turns a live ladder record into the shape that the save keeps, and that shape back into a
 * LadderModel. CreateHistoryLadderData copies field by field on the way in. On the way out
 * CreateModel restores a LadderData and hands it to LadderFactory.Build, so old and live seasons
 * are built by the same code. A new field that a model needs has to be added in both directions,
 * or it is lost on the round trip.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Challenges;

/// <summary>Converts between a ladder as the server sends it and as the save keeps it.</summary>
public static class HistoryLadderFactory
{
    /// <summary>Null, with an error in the log, for a season that no longer fits the design data.</summary>
    public static LadderModel? CreateModel(HistoryLadderData data, World world)
    {
        try
        {
            // A delay of 0 leaves out the 60 seconds that a live phase gets on top of its end.
            // Restore runs inside the try as well, so a failure there also ends as null.
            return LadderFactory.Build(Restore(data), world, delay: 0);
        }
        catch (Exception e)
        {
            LadderFactory.LogFailure(
                $"exception while building ladder with name:{data.Config.LadderName} uid:{data.LadderId}, e:{e.Message}", e);
            return null;
        }
    }

    /// <summary>
    /// Builds new lists, dictionaries and icons for each member, so later changes to those of the
    /// live record don't reach the save.
    /// </summary>
    public static HistoryLadderData CreateHistoryLadderData(LadderData data) => new()
    {
        LadderId = data.LadderId, Phase = data.Phase, Division = data.Division, LastPlacesProcessingTs = data.LastPlacesProcessingTs,
        PhaseStartDate = data.PhaseStartDate, LadderStartTs = data.LadderStartTs, LadderEndTs = data.LadderEndTs,
        MyScore = CreateHistoryScoreData(data.MyScore),
        Members = data.Members.ConvertAll(CreateHistoryScoreData),
        Config = CreateHistoryConfigData(data.Config),
    };

    /// <summary>
    /// Makes a new entry for each achievement; copying the dictionary alone would leave both sides
    /// sharing one Stage. LadderRecord uses it too.
    /// </summary>
    internal static Dictionary<string, SharedAchievementData> Copy(Dictionary<string, SharedAchievementData> achievements) =>
        achievements.ToDictionary(entry => entry.Key, entry => new SharedAchievementData { Stage = entry.Value.Stage });

    private static HistoryLadderScoreData CreateHistoryScoreData(LadderScoreData score) => new()
    {
        LadderMemberId = score.LadderMemberId, PublicUid = score.PublicUid, Name = new() { Value = score.Name }, Level = score.Level,
        Score = score.Score, Place = score.Place, OldPlace = score.OldPlace, IsQualified = score.IsQualified,
        Achievements = Copy(score.Achievements), Abilities = new(score.Abilities),
        Icon = new()
        {
            FlagId = score.Icon.FlagId, FlagColorId = score.Icon.FlagColorId,
            EmblemId = score.Icon.EmblemId, EmblemColorId = score.Icon.EmblemColorId,
        },
    };

    private static HistoryLadderConfigData CreateHistoryConfigData(LadderConfigData config) => new()
    {
        LadderName = config.LadderName, QualificationScore = config.QualificationScore,
        CurrentPhaseDurationMinutes = config.CurrentPhaseDurationMinutes,
        PromoteConfig = Archive(config.PromoteConfig), DemoteConfig = Archive(config.DemoteConfig),
        RewardsConfig = config.RewardsConfig.ConvertAll(rewards => new HistoryLadderRewardConfigData
        {
            DivisionNumber = rewards.DivisionNumber,
            Places = rewards.Places.ConvertAll(band => new HistoryLadderRewardDiscoveryConfigData
            {
                RewardKey = band.RewardKey,
                MinPlace = band.MinPlace,
                MaxPlace = band.MaxPlace,
            }),
        }),
    };

    private static HistoryLadderDivisionMigrationConfigData Archive(LadderDivisionMigrationConfigData rule) =>
        new() { Place = rule.Place, Score = rule.Score, Capacity = rule.Capacity, LatestPlayersAmount = rule.LatestPlayersAmount };

    /// <summary>
    /// MinPlace and MaxPlace aren't read back: CreateTiers finds a tier by RewardKey alone and
    /// takes its bounds from the view. An old season thus follows the design data in use, and can't
    /// be built once its key is gone from there.
    /// </summary>
    private static LadderData Restore(HistoryLadderData saved) => new()
    {
        LadderId = saved.LadderId, Phase = saved.Phase, Division = saved.Division, LastPlacesProcessingTs = saved.LastPlacesProcessingTs,
        PhaseStartDate = saved.PhaseStartDate, LadderStartTs = saved.LadderStartTs, LadderEndTs = saved.LadderEndTs,
        MyScore = Restore(saved.MyScore),
        Members = saved.Members.ConvertAll(Restore),
        Config = new()
        {
            LadderName = saved.Config.LadderName, QualificationScore = saved.Config.QualificationScore,
            CurrentPhaseDurationMinutes = saved.Config.CurrentPhaseDurationMinutes,
            PromoteConfig = Restore(saved.Config.PromoteConfig), DemoteConfig = Restore(saved.Config.DemoteConfig),
            RewardsConfig = saved.Config.RewardsConfig.ConvertAll(rewards => new LadderRewardConfigData
            {
                DivisionNumber = rewards.DivisionNumber,
                Places = rewards.Places.ConvertAll(band => new LadderRewardDiscoveryConfigData { RewardKey = band.RewardKey }),
            }),
        },
    };

    /// <summary>
    /// Passes on the saved icon and abilities themselves, and LadderRecord holds on to them, so
    /// writing to them through an old season's record would change the save.
    /// </summary>
    private static LadderScoreData Restore(HistoryLadderScoreData saved) => new()
    {
        LadderMemberId = saved.LadderMemberId, Name = saved.Name.Value, Level = saved.Level, Icon = saved.Icon,
        Score = saved.Score, Place = saved.Place, OldPlace = saved.OldPlace, IsQualified = saved.IsQualified,
        Achievements = saved.Achievements, Abilities = saved.Abilities,
    };

    /// <summary>
    /// All four arguments are of one type, so the compiler won't notice a swap: score, capacity,
    /// place, latest players.
    /// </summary>
    private static LadderDivisionMigrationConfigData Restore(HistoryLadderDivisionMigrationConfigData saved) =>
        new LadderDivisionChangeModel(saved.Score, saved.Capacity, saved.Place, saved.LatestPlayersAmount).ToData();
}
