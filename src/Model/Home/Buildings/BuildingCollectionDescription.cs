using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>The items that have to be brought, bit by bit, before a building or module can be upgraded.</summary>
public sealed class BuildingCollectionDescription(string id, RawNode node) : Description(id)
{
    private readonly OrderedDictionary<string, int> _collections = [];

    public bool Upgrade { get; } = node.GetBool("upgrade");

    /// <summary>The shop sells what is missing.</summary>
    public bool CollectionShop { get; } = node.GetBool("collection_shop");

    public string CollectionShopPackId { get; } = node.GetString("collection_shop_pack_id");

    public IReadOnlyList<string> ViewOrder { get; } = node.GetStringList("order");

    public IReadOnlyList<string> ShopPackOrder { get; } = node.TryGetNode("shop_pack").GetStringList("order");

    public string RewardId { get; } = node.GetId<RewardContainer>("reward_id");

    /// <summary>The items are the player's even outside the home, so a surplus is paid back there too.</summary>
    public bool IsPlayer { get; } = node.GetBool("is_player");

    public CollectionView View { get; } = new(id, node);

    public RecipeDescription? Recipe { get; private set; }

    /// <summary>The amount required of each item, in the order in which they are shown.</summary>
    public IReadOnlyDictionary<string, int> Collections => _collections;

    public void CacheRecipe(RecipeDescription recipe)
    {
        Recipe = recipe;
        _collections.Clear();
        foreach (string stackId in ViewOrder.Concat(recipe.Ingredients.Keys))
            _collections.TryAdd(stackId, recipe.Ingredients[stackId]);
    }
}
