using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Something that a trader sells: the result of a recipe, for its ingredients, for donuts or for an advert.</summary>
public sealed class TraderLotDescription(RawNode node, References references)
{
    public float Weight { get; } = node.GetFloat("weight");

    /// <summary>How often it can be bought until the next draw; 0 is without limit.</summary>
    public int Amount { get; } = node.GetInt("amount");

    public CoinDefinitionDescription? Cost { get; } = references.CoinDefinitions.GetByKeyIfContains(node, "cost");

    public CoinDefinitionDescription? CostVip { get; } =
        node.ContainsKey("cost") ? references.CoinDefinitions[node.GetString("cost_vip")] : null;

    public CoinDefinitionDescription? CostDiscount { get; } = references.CoinDefinitions.GetByKeyIfContains(node, "cost_discount");

    public string RecipeId { get; } = node.GetId<RecipeDescription>("recipe_id");

    public string AdPlacement { get; } = node.GetString("ad_placement");

    public IRequirement? Requirement { get; } = node.TryGetRule<IRequirement>("requirement", references);

    /// <summary>Given on top of the result.</summary>
    public IReward? Reward { get; } = node.TryGetRule<IReward>("reward", references);

    public bool HideIfNoIngredients { get; } = node.GetBool("hide_if_no_ingredients");

    public bool Significant { get; } = node.GetBool("significant");

    public bool CanTradeWithAds() => AdPlacement.Length > 0;
}
