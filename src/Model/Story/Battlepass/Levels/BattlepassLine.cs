/*
 * Puts together what one reward line gives at one level and decides whether it can be collected.
 * The rewards and the two flags about them are fixed in the constructor, while the unlocked and
 * collected states are read from the pass's LevelRewards at each call.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Model.Story;

/// <summary>One reward line of one level.</summary>
public sealed class BattlepassLine
{
    private readonly World _world;
    private readonly bool _anyIsRegular;
    private readonly bool _allIsTechnology;

    public BattlepassLine(
        BattlepassLineDescription description, IEnumerable<BattlepassLevelRewardDescription> rewards, BattlepassLevel level, World world)
    {
        Description = description;
        Level = level;
        _world = world;
        // Reads Description, Level and _world, so these have to be set before.
        var technologies = GetTechRewards();
        Rewards =
        [
            .. (technologies ?? []).Select(technology => new BattlepassReward(technology, level, world)),
            .. rewards.Select(reward => new BattlepassReward(reward, level, world)),
        ];
        _anyIsRegular = Rewards.Any(reward => !reward.IsTechnology);
        _allIsTechnology = technologies is not null && !_anyIsRegular;
    }

    public BattlepassLineDescription Description { get; }

    /// <summary>Technologies first.</summary>
    public IReadOnlyList<BattlepassReward> Rewards { get; }

    public BattlepassLevel Level { get; }

    public BattlepassModel Battlepass => Level.Battlepass;

    public bool IsUnlocked => Battlepass.LevelRewards.IsLevelRewardLineUnlocked(Level.Level, Description.Id);

    /// <summary>
    /// Technologies need no collecting, so a line with nothing else is done once the level is
    /// reached.
    /// </summary>
    public bool IsCollected =>
        (_allIsTechnology && Level.IsReached) || Battlepass.LevelRewards.IsLevelLineCollected(Level.Level, Description.Id);

    /// <summary>
    /// Keeps out a line without regular rewards: an empty one may be reached, unlocked and
    /// uncollected, yet has nothing to give.
    /// </summary>
    public bool CanCollect => _anyIsRegular && CanCollectWithTechnology;

    public bool CanCollectWithTechnology => Level.IsReached && IsUnlocked && !IsCollected;

    /// <summary>The technologies that the level opens, which the story's free line shows; null for every other line.</summary>
    public IReadOnlyList<TechnologyDescription>? GetTechRewards() =>
        Description.Id == BattlepassLineDescription.Free && Level.IsOfStory
            ? _world.References.Technologies.TechnologiesForBattlepassByRequireMinPlayerLevel.GetValueOrDefault(Level.Level)
            : null;
}
