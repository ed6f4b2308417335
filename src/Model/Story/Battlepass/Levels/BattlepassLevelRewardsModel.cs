/*
 * Records for each reward line the levels that were unlocked and those that were collected, in two
 * saved tables keyed by line id. The constructor fits both tables to the known lines, the unlock
 * and collect methods add levels and notify the pass, and the queries read the tables directly. A
 * line can be open without its level in the unlocked table, if the pass's description always
 * unlocks it.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Story;

/// <summary>At which levels each reward line of a battle pass is unlocked, and at which it is collected.</summary>
public sealed class BattlepassLevelRewardsModel
{
    private readonly BattlepassLevelRewardsData _data;
    private readonly BattlepassModel _battlepass;
    private readonly World _world;

    public BattlepassLevelRewardsModel(BattlepassLevelRewardsData data, BattlepassModel battlepass, World world)
    {
        _data = data;
        _battlepass = battlepass;
        _world = world;
        // GetMinUncollectedLevel takes the lowest over the table's lines, so a line with nothing
        // collected needs its empty entry to count as level 1.
        MatchLines(data.CollectedLevelByLine);
        MatchLines(data.UnlockedLevelsByLine);
    }

    public event Action<BattlepassLevelRewardDescription, BattlepassModel>? RewardGranted;

    public void UnlockLevelRewardLine(int level, string lineId)
    {
        _data.UnlockedLevelsByLine.GetOrCreate(lineId).Levels.Add(level);
        _battlepass.NotifyChanged();
    }

    public bool IsLevelRewardLineUnlocked(int level, string lineId) =>
        _battlepass.Description.AlwaysUnlock(level, lineId, _world.References) || IsLevelRewardLinePurchased(level, lineId);

    public bool IsLevelRewardLinePurchased(int level, string lineId) => HasLevel(_data.UnlockedLevelsByLine, lineId, level);

    public bool HasAnyPurchasedLineForLevel(int level) => _data.UnlockedLevelsByLine.Values.Any(line => line.Levels.Contains(level));

    public bool IsLevelLineCollected(int level, string lineId) => HasLevel(_data.CollectedLevelByLine, lineId, level);

    public void OnLevelRewardsCollected(int level, BattlepassLevelRewardDescription reward)
    {
        // Takes one reward at a time, so a line with two rewards can report its level twice. A
        // second entry would break FindFirstUncollectedLevel: [1, 1, 2] would give 2 although
        // level 2 is collected.
        if (!IsLevelLineCollected(level, reward.LevelRewardLineId))
            _data.CollectedLevelByLine.GetOrCreate(reward.LevelRewardLineId).Levels.Add(level);
        _battlepass.NotifyChanged();
        // Raised last, so handlers already see the level as collected.
        RewardGranted?.Invoke(reward, _battlepass);
    }

    /// <summary>The lowest level that some line hasn't collected.</summary>
    public int GetMinUncollectedLevel() =>
        _data.CollectedLevelByLine.Values.Select(line => FindFirstUncollectedLevel(line.Levels)).DefaultIfEmpty(1).Min();

    /// <summary>The first gap in a list of levels, which is sorted in place.</summary>
    public static int FindFirstUncollectedLevel(List<int> collectedLevels)
    {
        collectedLevels.Sort();
        int level = 1;
        // Works on levels from 1 up, each held once: [5, 1, 3, 2] is sorted to 1, 2, 3, 5 and
        // gives 4, and an empty list gives 1.
        while (level <= collectedLevels.Count && collectedLevels[level - 1] == level)
            level++;
        return level;
    }

    /// <summary>
    /// 0 when the line has collected nothing; levels below the result may still be uncollected.
    /// </summary>
    public int GetMaxCollectedLevel(string lineId) =>
        _data.CollectedLevelByLine.TryGetValue(lineId, out var line) && line.Levels.Count > 0 ? line.Levels.Max() : 0;

    /// <summary>Lets all levels outside the story's first tier be collected again.</summary>
    public void ResetCollectedLevelsWithoutT0()
    {
        var kept = _world.References.BattlepassStory.Tiers.ElementAtOrDefault(0);
        // Without tiers, kept is null and all levels are removed.
        foreach (var line in _data.CollectedLevelByLine.Values)
            line.Levels.RemoveAll(level => kept?.Contains(level) != true);
    }

    /// <summary>Each level once, though a line may have been unlocked twice, by a purchase and a gift.</summary>
    public Dictionary<string, List<int>> GetUnlockedAndNotCollectedLevels() => _data.UnlockedLevelsByLine.ToDictionary(
        line => line.Key, line => line.Value.Levels.Distinct().Where(level => !IsLevelLineCollected(level, line.Key)).ToList());

    private static bool HasLevel(Dictionary<string, BattlepassLevelListData> lines, string lineId, int level) =>
        lines.TryGetValue(lineId, out var line) && line.Levels.Contains(level);

    private void MatchLines(Dictionary<string, BattlepassLevelListData> saved)
    {
        var lines = _world.References.BattlepassLines;
        saved.RemoveWhere(lineId => !lines.ContainsKey(lineId));
        foreach (string lineId in lines.Keys)
            saved.GetOrCreate(lineId);
    }
}
