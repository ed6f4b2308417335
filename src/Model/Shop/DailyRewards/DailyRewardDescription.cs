/*
 * Holds the texts, icons, amounts and rarity that the old calendar displays for a day, read once
 * from its node and grouped by version in DailyRewardsDescription.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>How the old calendar shows one day.</summary>
public sealed class DailyRewardDescription(RawNode node)
{
    /// <summary>
    /// Found by equality, counting from 1: with LastRewardDay at 4, the current reward is the entry
    /// whose Day is 5.
    /// </summary>
    public int Day { get; } = node.GetInt("day");
    public string Name { get; } = node.GetTerm("name");
    public string Description { get; } = node.GetTerm("description");
    public string Header { get; } = node.GetTerm("header");
    public string BonusName { get; } = node.GetTerm("bonus_name");
    public string Icon { get; } = node.GetAddress("icon");
    public string ResultDialog { get; } = node.GetString("result_dialog");
    public string ResultDescription { get; } = node.GetTerm("result_description");
    public string ResultHeader { get; } = node.GetTerm("result_header");
    /// <summary>
    /// For display: DailyRewardsModel.GiveReward counts the day without using it.
    /// </summary>
    public int Amount { get; } = node.GetInt("amount");
    public int BonusAmount { get; } = node.GetInt("bonus_amount");
    public bool SpecialBackground { get; } = node.GetBool("special_background");
    public Rarity Rarity { get; } = node.GetEnum<Rarity>("rarity");
}
