using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Challenges;

/// <summary>Makes models of the server's ladder records.</summary>
public static class LadderFactory
{
    /// <summary>Seconds that a server gets to end a phase before it is asked about the next.</summary>
    public const double AsyncSecondsDelayTs = 60;

    /// <summary>Null, with an error in the log, for a record that doesn't fit the design data.</summary>
    public static LadderModel? CreateModel(LadderData data, World world)
    {
        try
        {
            return Build(data, world, AsyncSecondsDelayTs);
        }
        catch (Exception e)
        {
            LogFailure($"exception while building ladder with name:{data.Config.LadderName} uid:{data.LadderId}", e);
            return null;
        }
    }

    /// <summary>Null, with an error in the log, for a table that can't be shown.</summary>
    public static LadderTopClansModel? CreateLadderTopClansModel(LadderTopClansData data, World world)
    {
        try
        {
            return new LadderTopClansModel(data, world);
        }
        catch (Exception e)
        {
            LogFailure("", e);
            return null;
        }
    }

    public static List<LadderDivisionTiers> CreateDivisionTiers(LadderConfigData config, LadderViewDescription view) =>
        config.RewardsConfig.ConvertAll(rewards => new LadderDivisionTiers(
            rewards.DivisionNumber,
            CreateTiers(
                rewards,
                view.GetDivisionDescription(rewards.DivisionNumber)
                    ?? throw new LadderException($"Division {rewards.DivisionNumber} not found"))));

    public static List<LadderTier> CreateTiers(LadderRewardConfigData rewards, LadderDivisionViewDescription division) =>
        rewards.Places.ConvertAll(places => new LadderTier(
            division.GetTierDescription(places.RewardKey ?? string.Empty)
                ?? throw new LadderException($"Tier with id:{places.RewardKey} not found")));

    public static List<LadderRecord> CreateRecords(List<LadderScoreData> members) => members.ConvertAll(member => new LadderRecord(member));

    /// <summary>The player's entry among the records, or a new one for a player who isn't ranked.</summary>
    public static LadderRecord CreatePlayerRecord(LadderData data, List<LadderRecord> records)
    {
        var record = records.Find(member => member.Uid == data.MyScore.LadderMemberId) ?? new LadderRecord(data.MyScore);
        record.SetCheater(data.MyScore.IsCheater);
        return record;
    }

    public static LadderState CreateState(LadderData data, World world, double delay = AsyncSecondsDelayTs) =>
        new(GetLadderState(data), data.PhaseStartDate, GetEndTs(data, world) + delay);

    public static LadderStateType GetLadderState(LadderData data) => (LadderPhase)data.Phase switch
    {
        LadderPhase.Preview => LadderStateType.Preview,
        LadderPhase.Completed => LadderStateType.Complete,
        _ => data.MyScore.IsQualified && data.Members.Count > 0 ? LadderStateType.Participation : LadderStateType.Qualification,
    };

    public static LadderDivisionChangeModel CreateDivisionChangeModel(LadderDivisionMigrationConfigData? config) =>
        config is null ? new(0, 0, 0, 0) : new(config.Score, config.Capacity, config.Place, config.LatestPlayersAmount);

    /// <param name="delay">Seconds by which the state outlasts its phase.</param>
    /// <exception cref="LadderException">The record doesn't fit the design data.</exception>
    internal static LadderModel Build(LadderData data, World world, double delay)
    {
        var view = world.References.LadderViews.GetValueOrDefault(data.Config.LadderName ?? string.Empty)
            ?? throw new LadderException("There is no such ladder view");
        return new LadderModel(data, view, CreateState(data, world, delay));
    }

    internal static void LogFailure(string message, Exception cause) => GameLog.Error(message, new LadderException(message, cause));

    /// <summary>Another moment on each client, so that they don't all ask the server at once.</summary>
    private static double GetEndTs(LadderData data, World world)
    {
        var system = world.References.LadderSystem;
        var end = (LadderPhase)data.Phase == LadderPhase.Preview
            ? data.PhaseStartDate + data.Config.CurrentPhaseDurationMinutes * TimeSpan.SecondsPerMinute
            : data.LadderEndTs;
        return end + world.Randoms.EngineRange(system.MinEndTsDelay, Math.Max(system.MinEndTsDelay, system.MaxEndTsDelay));
    }
}
