/*
 * Works out what a pack gives, both for a purchase and for the windows. GetResultItems and
 * GetPotentialItems each gather raw ShopV2ItemData and let ShopV2ItemModelFactory.ValidateAndBuild
 * turn it into models; name, amounts and category are read from those models. Items stored on the
 * record take the place of a basket draw. Otherwise a purchase draws from the world's randoms,
 * while a preview lists the valid items of the baskets without drawing.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <content>What it gives.</content>
public sealed partial class ShopV2PackModel
{
    /// <summary>
    /// Stored items count only with SelectItemsOnInit; without that flag, or with an empty list,
    /// the baskets are drawn at purchase.
    /// </summary>
    private bool HasStoredItems => Description.SelectItemsOnInit && _data.Items.Count > 0;

    /// <summary>Hands the items to the player.</summary>
    public static void ApplyItems(ShopV2PackModel? pack, IEnumerable<ShopV2ItemModel> items, World world)
    {
        foreach (var item in items)
            item.Apply(pack?.Description);
        // A null pack still hands out its items, but then there is no context offer to mark as
        // bought.
        if (pack is not null && world.Player.ContextOffersSystem.IsContextOffer(pack.Description.Id))
            world.Player.ContextOffersSystem.SetBought(pack.Description.Id);
    }

    /// <summary>What a purchase gives now; each call draws anew.</summary>
    public List<ShopV2ItemModel> GetResultItems()
    {
        var items = Description.ServerPayItem?.ToData() ?? [];
        items.AddRange(HasStoredItems ? _data.Items : CalculateBasketItems());
        // The bonus is a fresh basket draw, not a copy, even when the first part came from stored
        // items. With a probability of 0.1, a value of 0.05 grants it and 0.1 does not.
        if (Description.DoubleRewardProbability > 0 && _world.Randoms.EngineValue() < Description.DoubleRewardProbability)
            items.AddRange(CalculateBasketItems());
        return ShopV2ItemModelFactory.ValidateAndBuild(items, _world);
    }

    /// <summary>All that a purchase might give, as the windows show it.</summary>
    /// <param name="customSoldAmount">Looks ahead to the purchase after so many sales; -1 for the next one.</param>
    public List<ShopV2ItemModel> GetPotentialItems(int customSoldAmount = -1)
    {
        // Preview baskets win even over stored items.
        bool hasPreview = Description.PreviewBasketIds.Count > 0;
        if (!hasPreview && HasStoredItems)
            return ShopV2ItemModelFactory.ValidateAndBuild(_data.Items, _world);
        var baskets = SelectBaskets(hasPreview ? Description.PreviewBasketIds : Description.BasketIds, customSoldAmount);
        var items = (Description.HideSameBaskets ? baskets.Distinct() : baskets).SelectMany(basket => basket.ValidItems);
        return ShopV2ItemModelFactory.ValidateAndBuild(
            items.Select(item => item.ToData()).Concat(Description.ServerPayItem?.ToData() ?? []), _world);
    }

    public string GetName() => GetPotentialItems().FirstOrDefault()?.GetName() is { Length: > 0 } name ? name : Description.Name;

    public int GetDonutAmount() =>
        GetPotentialItems().OfType<ShopV2CoinItemModel>().FirstOrDefault(coin => coin.IsDonut())?.GetAmount() ?? 0;

    public int GetGoldAmount() => GetPotentialItems().OfType<ShopV2WalletItemModel>().FirstOrDefault()?.Amount ?? 0;

    public ShopV2PurchaseResultCategory GetPurchaseResultCategory()
    {
        var items = GetResultItems();
        if (items.Exists(item => item is ShopV2VipItemModel))
            return ShopV2PurchaseResultCategory.Vip;
        if (items.Exists(item => item is ShopV2BattlepassPremiumItemModel or ShopV2BattlepassBuyLevelsModel))
            return ShopV2PurchaseResultCategory.Battlepass;
        items.RemoveAll(item => !item.IsVisible);
        // This also catches a list left empty by the removal above, for which TrueForAll below
        // would be true.
        if (!items.Exists(item => item.IsPetResult))
            return ShopV2PurchaseResultCategory.Items;
        return items.TrueForAll(item => item.IsPetResult) ? ShopV2PurchaseResultCategory.Pets : ShopV2PurchaseResultCategory.PetsAndItems;
    }

    private List<ShopV2ItemData> CalculateBasketItems() =>
        [.. SelectBaskets(Description.BasketIds, SoldAmount).SelectMany(basket => basket.Draw(_world.Randoms)).Select(
            item => item.ToData())];

    private IEnumerable<ShopV2BasketDescription> SelectBaskets(IReadOnlyList<string> ids, int soldAmount)
    {
        // SoldIndex walks through the baskets in turn: with three ids and 4 sales, 4 % 3 = 1 picks
        // the second. A negative amount falls back to the recorded sales, and the count check
        // keeps the modulo from dividing by zero.
        if (ids.Count > 0 && Description.BasketSelectionType == ShopV2BasketSelectionType.SoldIndex)
            ids = [ids[(soldAmount < 0 ? SoldAmount : soldAmount) % ids.Count]];
        return ids.Select(id => _world.References.ShopV2Baskets[id]);
    }
}
