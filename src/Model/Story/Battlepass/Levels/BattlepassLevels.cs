using Murvel.Model.Core;

namespace Murvel.Model.Story;

/// <summary>The level objects of one battle pass: level 0 and the defined ones. Overflow levels are made on demand.</summary>
public sealed class BattlepassLevels
{
    private readonly List<BattlepassLevel> _levels;
    private readonly BattlepassModel _battlepass;
    private readonly World _world;

    public BattlepassLevels(BattlepassLevelsDescription description, BattlepassModel battlepass, World world)
    {
        Description = description;
        _battlepass = battlepass;
        _world = world;
        _levels = [new BattlepassLevel(0, new BattlepassLevelDescription(0, [], 0), battlepass, world)];
        _levels.AddRange(description.Levels.Values.Select(level => new BattlepassLevel(level.Level, level, battlepass, world)));
    }

    public BattlepassLevelsDescription Description { get; }

    public BattlepassLevel MaxDefinedLevel => _levels[^1];

    /// <summary>The last milestone; in a pass without milestones, the last defined level.</summary>
    public BattlepassLevel MaxMajorLevel => Description.MajorLevels is [.., var last] ? _levels[last] : MaxDefinedLevel;

    public BattlepassLevel GetLevel(int level) => level < _levels.Count ? _levels[Math.Max(0, level)] : CreateOverflowLevel(level);

    /// <summary>A level past the defined ones, which repeats the last of them.</summary>
    public BattlepassLevel CreateOverflowLevel(int level) => new(level, Description.Levels[MaxDefinedLevel.Level], _battlepass, _world);

    /// <summary>The limit that the highest reached level to name the building sets.</summary>
    public bool TryGetBuildingLimit(string buildingId, out int count)
    {
        for (int level = Math.Min(_battlepass.Level, MaxDefinedLevel.Level); level >= 1; level--)
        {
            if (Description.Levels[level].Building is { } building && building.BuildingId == buildingId)
            {
                count = building.Limit;
                return true;
            }
        }
        count = 0;
        return false;
    }

    public BattlepassLevel? FindLevelWithAvailableRewardsToCollect() => _levels.Find(level => level.CanCollectAnyLine);

    /// <summary>How many reached levels, from the last defined one on, wait to be collected on the line.</summary>
    public int CountOverflowLevelsWithCanCollectRewards(string lineId)
    {
        if (string.IsNullOrEmpty(lineId) || !MaxDefinedLevel.IsReached)
            return 0;
        int collected = _battlepass.LevelRewards.GetMaxCollectedLevel(lineId);
        return Math.Max(0, _battlepass.Level - Math.Max(collected, MaxDefinedLevel.Level - 1));
    }

    /// <summary>Unlocks the line at all levels but the overflow levels.</summary>
    public void UnlockAllRewardLine(string lineId)
    {
        foreach (var level in _levels)
            level.UnlockRewardLine(lineId);
    }

    /// <inheritdoc cref="BattlepassLevel.CollectRewards"/>
    public void CollectRewards(List<BattlepassReward>? awardedRewardsBuffer, bool onlyServerRewards, bool preview)
    {
        foreach (var level in GetUncollectedLevels().Where(level => !level.IsHidden))
            level.CollectRewards(awardedRewardsBuffer, onlyServerRewards, preview);
    }

    /// <summary>Whether <see cref="CollectRewards"/> would give anything.</summary>
    public bool HasRewardsAvailableToCollect() => GetUncollectedLevels().Any(level => !level.IsHidden && level.CanCollectAnyLine);

    public bool HasServerRewardsAvailableToCollect() => GetUncollectedLevels().Any(level => level.HasServerRewardsAvailableToCollect());

    private IEnumerable<BattlepassLevel> GetUncollectedLevels()
    {
        for (int level = _battlepass.LevelRewards.GetMinUncollectedLevel(); level <= _battlepass.Level; level++)
            yield return GetLevel(level);
    }
}
