using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>A reward line, which every level of every battle pass has.</summary>
public sealed class BattlepassLineDescription(string id, RawNode node) : Description(id)
{
    public const string Free = "free";
    public const string Premium = "premium";
    public const string Elite = "elite";

    /// <summary>The line needs no purchase.</summary>
    public bool AlwaysUnlock { get; } = node.GetBool("always_unlock");

    public BattlepassLevelRewardLineViewDescription View { get; } = new(node.TryGetNode("view"));

    /// <summary>What an offer sells: a line, or one of the bundles of lines.</summary>
    internal static string ReadOfferedLine(RawNode node) =>
        node.GetString("reward_line_id") is var id && ShopV2BattlepassPremiumItemModel.IsBundleLine(id)
            ? id
            : node.GetId<BattlepassLineDescription>("reward_line_id");
}

/// <summary>The texts of a reward line.</summary>
public sealed class BattlepassLevelRewardLineViewDescription(RawNode node)
{
    public string Name { get; } = node.GetTerm("name");

    public string RewardsName { get; } = node.GetTerm("rewards_name");

    public string RewardsDescription { get; } = node.GetTerm("rewards_description");
}
