using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Sorts players into tiers by their story level, so that a season's tasks and rewards suit them.</summary>
public sealed class BattlepassUserGroupsDescription : Description
{
    public BattlepassUserGroupsDescription(string id, RawNode node)
        : base(id)
    {
        foreach (string tierId in node.Keys)
            UserGroupsByTier.Add(tierId, new BattlepassUserGroupDescription(tierId, node.GetNode(tierId)));
        if (UserGroupsByTier.Count == 0)
            throw new ArgumentException($"BattlepassUserGroupsDescription '{id}' has no tiers defined");
    }

    public OrderedDictionary<string, BattlepassUserGroupDescription> UserGroupsByTier { get; } = [];

    public BattlepassUserGroupDescription? GetTierByLevel(int level) =>
        UserGroupsByTier.Values.FirstOrDefault(tier => level >= tier.MinLevel && level <= tier.MaxLevel);

    /// <summary>A level in no tier gets the lowest tier when it is below all, else the highest.</summary>
    public BattlepassUserGroupDescription GetClosestTierByLevel(int level)
    {
        var lowest = UserGroupsByTier.Values.OrderBy(tier => tier.MinLevel).First();
        return GetTierByLevel(level)
            ?? (level < lowest.MinLevel ? lowest : UserGroupsByTier.Values.OrderByDescending(tier => tier.MaxLevel).First());
    }
}

/// <summary>One tier of players: a range of story levels.</summary>
public sealed class BattlepassUserGroupDescription(string id, RawNode node) : Description(id)
{
    public int MinLevel { get; } = node.GetInt("min_level");

    public int MaxLevel { get; } = node.GetInt("max_level");
}
