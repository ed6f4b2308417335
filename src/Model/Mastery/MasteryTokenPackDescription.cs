namespace Murvel.Model.Mastery;

/// <summary>Tokens and gold that the shop offers for the next level of an ability.</summary>
public sealed class MasteryTokenPackDescription(string id, RawNode node) : Description(id)
{
    private readonly string _transactionId = node.GetString("transaction_id");

    public string ShopPackId { get; } = node.GetString("shop_pack_id");
    public int TokenCommon { get; } = node.GetInt("token_common");
    public int TokenRare { get; } = node.GetInt("token_rare");
    public int TokenEpic { get; } = node.GetInt("token_epic");
    public int TokenMythic { get; } = node.GetInt("token_mythic");

    /// <summary>It is offered while the element's abilities have no more levels than this together.</summary>
    public int? TotalAbilitiesLevelMax { get; } =
        node.ContainsKey("total_abilities_level_max") ? node.GetInt("total_abilities_level_max") : null;

    // Awaits ShopV2PackDescription: ShopPack and WalletAmount (the one wallet entry of its server pay item), set by a CacheDependencies
    // that CacheMasteryTokenPacks calls first; GoldAmount is WalletAmount?.Amount, and the pack's own transaction wins over _transactionId.

    /// <summary>Null for a pack without gold.</summary>
    public int? GoldAmount => null;

    public string GetTransactionId() => _transactionId;

    public bool IsEnoughCurrency(MasteryAbilityLevelDescription level) =>
        (GoldAmount ?? 0) >= level.GoldCost
        && TokenCommon >= level.CommonTokensCost
        && TokenRare >= level.RareTokensCost
        && TokenEpic >= level.EpicTokensCost
        && TokenMythic >= level.MythicTokensCost;
}
