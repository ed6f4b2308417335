using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>A range of story levels for which the paid lines are sold together.</summary>
public sealed class BattlepassStoryTierDescription(int tier, RawNode node)
{
    public int Tier { get; } = tier;

    public int MinLevel { get; } = node.GetInt("min_level");

    public int MaxLevel { get; } = node.GetInt("max_level");

    public int Length => MaxLevel - MinLevel + 1;

    public bool Contains(int level) => level >= MinLevel && level <= MaxLevel;

    public bool IsCurrent(int level) => Contains(level);

    public bool IsLocked(int level) => level < MinLevel;

    public bool IsComplete(int level) => level > MaxLevel;
}
