using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A wheel of weighted fields, spun for tokens or for a price.</summary>
public sealed class FortuneWheelDescription(string id, RawNode node, References references) : Description(id)
{
    public IReadOnlyList<FortuneWheelItemDescription> Items { get; } =
        node.GetNodeList("items").ConvertAll(item => new FortuneWheelItemDescription(
            item.GetInt("view_id"), item.GetFloat("weight"), item.TryGetRule<IReward>("reward", references)));

    public string RandomId { get; } = node.GetId<RandomDescription>("random_id");
    public IReadOnlyList<string> IdleTips { get; } = node.GetTerms("idle_tips");
    public IReadOnlyList<string> WinTips { get; } = node.GetTerms("win_tips");

    /// <summary>The token; without one, a spin costs <see cref="SpinPrice"/>.</summary>
    public string SpinStackItemId { get; } = node.GetString("spin_stack_item_id") + node.GetString("spin_price") == ""
        ? throw new InvalidDataException($"Invalid FortuneWheel {id}, setup spin_stack_item_id or spin_price")
        : node.GetId<InventoryStackDescription>("spin_stack_item_id");

    /// <summary>In tokens.</summary>
    public int SpinCost { get; } = node.GetInt("spin_cost");

    public CoinDefinitionDescription? SpinPrice { get; } = references.CoinDefinitions.GetOptional(node, "spin_price");
    public CoinDefinitionDescription? MultiSpinPrice { get; } = references.CoinDefinitions.GetOptional(node, "multi_spin_price");
    public int MultiSpinCount { get; } = node.GetInt("multi_spin_count");
    public string MultiDiscountText { get; } = node.GetString("multi_discount_text");

    /// <summary>For every spin.</summary>
    public IReward? QuestSpinReward { get; } = references.Rewards.GetOptional(node, "quest_spin_reward_id")?.Reward;

    /// <summary>For every payment in tokens.</summary>
    public IReward? TransactionReward { get; } = references.Rewards.GetOptional(node, "transaction_reward")?.Reward;

    public IRequirement? UseRequirement { get; } = references.Requirements.GetOptional(node, "use_requirement")?.Requirement;
    public string UseRequirementUnavailable { get; } = node.GetTerm("use_requirement_unavailable");

    /// <summary>Where tokens are sold.</summary>
    public string ShopCategoryId { get; } = node.GetString("shop_category_id");

    /// <summary>Seconds between two spins for an advert.</summary>
    public double AdsSpinCooldown { get; } = node.GetDouble("ads_spin_cooldown");

    /// <param name="roll">From 0 to 1.</param>
    public FortuneWheelItemDescription Pick(double roll)
    {
        double total = Items.Sum(item => (double)item.Weight), sum = 0;
        return Items.FirstOrDefault(item => roll <= (sum += item.Weight) / total) ?? Items[^1];
    }
}

/// <summary>A field of a wheel. Without a reward it is a blank.</summary>
public sealed record FortuneWheelItemDescription(int ViewId, float Weight, IReward? Reward);
