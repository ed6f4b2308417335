/*
 * Reads which pass and reward line an item sells, with a range of levels, and passes them on as
 * data. ShopV2BattlepassPremiumItemModel later looks up the pass and line by their ids.
 */
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A reward line of a pass; of the story, for the tier with these levels.</summary>
[TypeKey<ShopV2ItemDescription>("battlepass_premium")]
public sealed class ShopV2BattlepassPremiumItemDescription(RawNode node, References references) : ShopV2ItemDescription(node, references)
{
    public string BattlepassId { get; } = node.GetId<BattlepassDescription>("battlepass_id");
    public string BattlepassLevelRewardLineId { get; } = node.GetId<BattlepassLineDescription>("battlepass_level_reward_line_id");
    /// <summary>
    /// The model finds the story tier by this and the maximum together, so change them as a pair.
    /// </summary>
    public int BattlepassMinLevel { get; } = node.GetInt("battlepass_min_level");
    public int BattlepassMaxLevel { get; } = node.GetInt("battlepass_max_level");

    /// <summary>
    /// No season id is set, so the item isn't tied to one.
    /// </summary>
    public override ShopV2ItemData ToData() => InitData(new ShopV2BattlepassPremiumItemData
    {
        BattlepassId = BattlepassId,
        BattlepassLevelRewardLineId = BattlepassLevelRewardLineId,
        BattlepassMinLevel = BattlepassMinLevel,
        BattlepassMaxLevel = BattlepassMaxLevel,
    });
}
