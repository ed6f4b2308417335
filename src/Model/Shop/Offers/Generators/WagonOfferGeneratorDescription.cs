/*
 * Chooses which configured ingredients to sell by comparing their fixed amounts with what the
 * offer's collection still requires, then appends a coin and a stack if they are configured.
 * CalculateOfferIngredients makes the choice from the collection alone, and GenerateOfferContent
 * turns the chosen ids into items. The amounts sold are the configured ones, not the missing ones.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Fixed amounts of those ingredients that a collection still lacks, and up to two extras.</summary>
[TypeKey<OfferGeneratorDescription>("wagon_offer")]
public sealed class WagonOfferGeneratorDescription(string id, RawNode node, References references)
    : BuilderCollectionBasedOfferGeneratorDescription(id, node, references)
{
    private readonly OrderedDictionary<string, int> _ingredients = node.GetAmounts<InventoryStackDescription>("ingredients");
    /// <summary>
    /// Above 0, exactly this many ingredients must be missing, and each must fit; 0 turns the
    /// condition off.
    /// </summary>
    private readonly int _missingKinds = node.GetInt("choose");
    private readonly bool _isExact = node.GetBool("choose_exact");
    private readonly bool _mayExceed = node.GetBool("overcap");
    private readonly int _minDelivered = node.GetInt("set_resource");
    private readonly string _extraCoinId = node.TryGetNode("item2").GetId<CoinDefinitionDescription>("coin_id");
    private readonly string _extraStackId = node.TryGetNode("item3").GetId<InventoryStackDescription>("stack_id");
    private readonly int _extraStackCount = node.TryGetNode("item3").GetInt("count");

    /// <summary>The items to sell; none if the collection isn't at the point that the offer is meant for.</summary>
    public List<string> CalculateOfferIngredients(WagonContextOfferModel wagonOffer)
    {
        // The delivered amounts of the listed ingredients are added up across kinds, so 30 of one
        // and 20 of another reach a minimum of 50.
        if (wagonOffer.CollectionBuilding?.Collection is not { } collection
            || _ingredients.Keys.Sum(stackId => collection.Amounts.GetValueOrDefault(stackId)) < _minDelivered)
            return [];
        var missing = _ingredients.Keys.Where(stackId => collection.GetStackRequiredAmount(stackId) > 0).ToList();
        var kept = missing.FindAll(stackId => Fits(_ingredients[stackId], collection.GetStackRequiredAmount(stackId)));
        // With 2 to choose, two missing ingredients that both fit are returned, but three missing,
        // or two of which one doesn't fit, give an empty list. Without a number to choose, those
        // that fit are returned however many are missing.
        return _missingKinds > 0 && (missing.Count != kept.Count || missing.Count != _missingKinds) ? [] : kept;
    }

    public override OfferGeneratorResult? GenerateOfferContent(ContextOfferModel contextOffer, World world)
    {
        if (contextOffer is not WagonContextOfferModel offer)
            return null;
        List<ShopV2ItemData> items =
            [.. CalculateOfferIngredients(offer).Select(stackId => ShopV2StackItemModel.GenerateItem(stackId, _ingredients[stackId]))];
        if (_extraCoinId.Length > 0)
            items.Add(new ShopV2CoinItemData { CoinId = _extraCoinId });
        if (_extraStackId.Length > 0)
            items.Add(ShopV2StackItemModel.GenerateItem(_extraStackId, _extraStackCount));
        return new() { Items = items };
    }

    /// <summary>
    /// For 10 offered, the default accepts 10 or more missing, the exact mode only 10, and overcap
    /// any number, even with the exact mode on. An ingredient with no amount never fits.
    /// </summary>
    private bool Fits(int offered, int missing) => offered > 0 && (_mayExceed || (_isExact ? missing == offered : missing >= offered));
}
