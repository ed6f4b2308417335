using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>Tokens and gold that the shop offers for the next level of an ability.</summary>
public sealed class MasteryTokenPackDescription(string id, RawNode node, References references) : Description(id)
{
    private readonly string _transactionId = node.GetTransaction("transaction_id");

    public string ShopPackId { get; } = node.GetString("shop_pack_id");
    public int TokenCommon { get; } = node.GetInt("token_common");
    public int TokenRare { get; } = node.GetInt("token_rare");
    public int TokenEpic { get; } = node.GetInt("token_epic");
    public int TokenMythic { get; } = node.GetInt("token_mythic");

    /// <summary>It is offered while the element's abilities have no more levels than this together.</summary>
    public int? TotalAbilitiesLevelMax { get; } =
        node.ContainsKey("total_abilities_level_max") ? node.GetInt("total_abilities_level_max") : null;

    public ShopV2PackDescription? ShopPack { get; } = references.ShopV2Packs.GetOptional(node, "shop_pack_id");

    /// <summary>The gold that comes with the tokens, if any.</summary>
    public ShopV2WalletAmountDescription? WalletAmount { get; } =
        references.ShopV2Packs.GetOptional(node, "shop_pack_id")?.ServerPayItem?.Wallets.Single().WalletAmount;

    public int? GoldAmount => WalletAmount?.Amount;

    public string GetTransactionId() => (ShopPack?.Payment as ShopV2TransactionPaymentDescription)?.TransactionId ?? _transactionId;

    public bool IsEnoughCurrency(MasteryAbilityLevelDescription level) =>
        (GoldAmount ?? 0) >= level.GoldCost
        && TokenCommon >= level.CommonTokensCost
        && TokenRare >= level.RareTokensCost
        && TokenEpic >= level.EpicTokensCost
        && TokenMythic >= level.MythicTokensCost;
}
