/*
 * Reads a "wallet_amount" node and finds the named amount by id during construction. ToData passes
 * on the id alone, so ShopV2WalletItemModel takes the number itself from the references.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Gold, which the server pays out.</summary>
[TypeKey<ShopV2ItemDescription>("wallet_amount")]
public sealed class ShopV2WalletAmountItemDescription(RawNode node, References references) : ShopV2ItemDescription(node, references)
{
    public ShopV2WalletAmountDescription WalletAmount { get; } = references.ShopV2WalletAmounts[node.GetString("wallet_amount_id")];

    public override ShopV2ItemData ToData() => InitData(new ShopV2WalletItemData { WalletAmountId = WalletAmount.Id });
}
