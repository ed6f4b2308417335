/*
 * ValidateAndBuild resolves the record's coin and lets through only the donut and logical types,
 * on which Apply then relies. Apply picks one of three ways to hand the coin over and reports the
 * gain after each.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Shop;

/// <summary>Premium currency or a counted coin. It is paid at once; a bonus waits in the inbox.</summary>
public sealed class ShopV2CoinItemModel(ShopV2CoinItemData data, CoinDefinitionDescription coin, World world) : ShopV2ItemModel(data, world)
{
    public string CoinId => coin.Id;
    public string? AnalyticsId => coin.CoinType?.AnalyticsId;

    public static ShopV2CoinItemModel? ValidateAndBuild(ShopV2CoinItemData data, World world)
    {
        // An empty id gives null quietly, while an unknown one is logged.
        if (string.IsNullOrEmpty(data.CoinId)
            || world.References.CoinDefinitions.FindOrLog(data.CoinId, $"Missing coin {data.CoinId} for intent") is not { } coin)
            return null;
        // Apply casts every coin that isn't logical to the donut type, so a type added here needs
        // its own branch there.
        if (coin is DonutCoinDefinitionDescription or LogicalCoinDefinitionDescription)
            return new(data, coin, world);
        GameLog.Error($"Missing coin type of {coin.Id} for intent. donut or logical types is supported");
        return null;
    }

    public bool IsDonut() => coin is DonutCoinDefinitionDescription;

    public override string? GetIcon() => coin.CoinType?.Icon;

    public override string? GetName() => coin.CoinType?.Name;

    public override int GetAmount() => coin.Amount;

    public override bool IsAmountShown() => true;

    public override Rarity GetRarity() => coin.CoinType?.Rarity ?? Rarity.Common;

    public override ITooltipModel? GetTooltip() => CoinTooltipModelBuilder.Build(World, coin);

    public override void Apply(ShopV2PackDescription? pack)
    {
        // The logical type is tested first, so the bonus flag matters only for donut coins.
        if (coin is LogicalCoinDefinitionDescription logical)
            logical.Award(World.Player);
        else if (data.IsBonus)
            World.Player.ShopInbox.Add(ShopV2Inbox.DonutId, 1, CoinId, GetInboxItemType(IsFree(pack)), showInShop: !IsFree(pack));
        else
            ((DonutCoinDefinitionDescription)coin).Pay(World.Player);
        // A bonus is reported when it enters the inbox, with the coin's full amount, although the
        // inbox entry itself counts 1.
        World.Providers.Analytics.SendInAppAccrual(pack?.GetAnalyticsPlace(), pack?.Id, coin.Amount, isPurchase: true, AnalyticsId);
    }
}
