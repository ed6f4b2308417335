/*
 * Indexes the offers for paid lines by tier and line id, so that each query is one exact lookup; a
 * pair without an entry yields null or false. AlwaysUnlock starts from a level and first finds its
 * tier through the story description, while the other queries take the tier itself.
 */
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>How the paid lines of the story pass are had, tier by tier.</summary>
public sealed class StoryBattlepassPremiumDescription
{
    private readonly Dictionary<(int Tier, string LineId), StoryBattlepassPremiumEntryDescription> _entries = [];

    public StoryBattlepassPremiumDescription(string battlepassId, List<RawNode> nodes)
    {
        // If two entries share a tier and line, the later one replaces the earlier.
        foreach (var entry in nodes.Select(node => new StoryBattlepassPremiumEntryDescription(battlepassId, node)))
            _entries[(entry.Tier, entry.RewardLineId)] = entry;
    }

    /// <summary>
    /// A level outside the tiers gives false. Tiers are numbered by list position from 0, so a
    /// level in the second tier looks up (1, rewardLineId).
    /// </summary>
    public bool AlwaysUnlock(int level, string rewardLineId, References references) =>
        references.BattlepassStory.GetLevelTierOrNull(level) is { } tier
        && _entries.GetValueOrDefault((tier.Tier, rewardLineId)) is { AlwaysUnlock: true };

    public string? GetShopPackId(int tier, string rewardLineId) => _entries.GetValueOrDefault((tier, rewardLineId))?.ShopPackId;

    public RewardDescription? GetBonus(int tier, string rewardLineId) => _entries.GetValueOrDefault((tier, rewardLineId))?.Bonus;

    public void CacheDependencies(References references)
    {
        foreach (var entry in _entries.Values)
            entry.Bonus?.CacheDependencies(references);
    }
}

/// <summary>One paid line in one tier of the story.</summary>
public sealed class StoryBattlepassPremiumEntryDescription(string battlepassId, RawNode node)
{
    /// <summary>
    /// May be the id of a bundle, which is then found only under that id and not under the lines in
    /// it.
    /// </summary>
    public string RewardLineId { get; } = BattlepassLineDescription.ReadOfferedLine(node);

    public int Tier { get; } = node.GetInt("tier");

    public string ShopPackId { get; } = node.GetId<ShopV2PackDescription>("shop_pack_id");

    public bool AlwaysUnlock { get; } = node.GetBool("always_unlock");

    /// <summary>Given with the purchase.</summary>
    public RewardDescription? Bonus { get; } = RewardDescription.ReadLineBonus(node, battlepassId);
}
