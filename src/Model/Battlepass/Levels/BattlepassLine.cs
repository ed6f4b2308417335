/*
 * Joins one reward line of a level with the player's progress. The rewards are wrapped once, but
 * unlocking and collection are asked of the battlepass's LevelRewards at each call, by level
 * number and line id, so the answers follow its state.
 */
namespace Murvel.Model.Battlepass.Levels;

/// <summary>One reward line of one level.</summary>
public sealed class BattlepassLine
{
    /// <summary>
    /// True when the line holds at least one reward, of whatever kind. It makes CanCollect false
    /// for an empty line, for which CanCollectWithTechnology can still be true.
    /// </summary>
    private readonly bool _anyIsRegular;

    public BattlepassLine(
        BattlepassLineDescription description, IEnumerable<BattlepassLevelRewardDescription> rewards, BattlepassLevel level, World world)
    {
        Description = description;
        Level = level;
        Rewards = [.. rewards.Select(reward => new BattlepassReward(reward, level, world))];
        _anyIsRegular = Rewards.Count > 0;
    }

    public BattlepassLineDescription Description { get; }

    /// <summary>Technologies first.</summary>
    public IReadOnlyList<BattlepassReward> Rewards { get; }

    public BattlepassLevel Level { get; }

    public BattlepassModel Battlepass => Level.Battlepass;

    public bool IsUnlocked => Battlepass.LevelRewards.IsLevelRewardLineUnlocked(Level.Level, Description.Id);

    public bool IsCollected =>
        Battlepass.LevelRewards.IsLevelLineCollected(Level.Level, Description.Id);

    public bool CanCollect => _anyIsRegular && CanCollectWithTechnology;

    public bool CanCollectWithTechnology => Level.IsReached && IsUnlocked && !IsCollected;

    // Awaits TechnologyDescription: GetTechRewards.
}
