/*
 * Resolves the wallet amounts and memberships of a pack against the reference tables at
 * construction, and turns them into plain records of ids on request. The wallet amount and VIP
 * tables must therefore be filled before an item is built, while ToData can be called at any time
 * after.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The gold and VIP time of a pack, which the server pays out.</summary>
public sealed class ShopV2ServerPayItemDescription(string id, RawNode node, References references) : Description(id)
{
    public IReadOnlyList<ShopV2WalletServerPayItemDescription> Wallets { get; } =
        node.GetNodeList("wallets").ConvertAll(wallet => new ShopV2WalletServerPayItemDescription(wallet, references));

    public IReadOnlyList<ShopV2VipItemDescription> VipItems { get; } =
        node.GetNodeList("vips").ConvertAll(vip => new ShopV2VipItemDescription(vip, references));

    /// <summary>
    /// Builds a new list on each call, wallets first and memberships after: two wallets and one VIP
    /// give three records.
    /// </summary>
    public List<ShopV2ItemData> ToData() =>
    [
        .. Wallets.Select(wallet =>
            new ShopV2WalletItemData { WalletAmountId = wallet.WalletAmount.Id, VipWalletAmountId = wallet.VipWalletAmount?.Id }),
        .. VipItems.Select(vip => new ShopV2VipItemData { VipId = vip.Vip.Id, VipTime = vip.VipTime }),
    ];
}

/// <summary>An amount, and what a VIP gets instead.</summary>
public sealed class ShopV2WalletServerPayItemDescription(RawNode node, References references)
{
    public ShopV2WalletAmountDescription WalletAmount { get; } = references.ShopV2WalletAmounts[node.GetString("wallet_amount_id")];

    /// <summary>
    /// Optional, unlike WalletAmount: null means that no separate VIP amount is set, and ToData
    /// passes that null on.
    /// </summary>
    public ShopV2WalletAmountDescription? VipWalletAmount { get; } =
        references.ShopV2WalletAmounts.GetByKeyIfContains(node, "vip_wallet_amount_id");
}

/// <summary>Seconds of a membership.</summary>
public sealed class ShopV2VipItemDescription(RawNode node, References references)
{
    public VipDescription Vip { get; } = references.Vips[node.GetString("vip_id")];
    public int VipTime { get; } = node.GetInt("time");
}
