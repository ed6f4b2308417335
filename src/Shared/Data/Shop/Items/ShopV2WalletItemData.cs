/*
 * Names two wallet amounts by id, one of them for VIP; it holds no sums itself.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("wallet")]
public sealed class ShopV2WalletItemData : ShopV2ItemData
{
    [JsonName("wallet_amount_id")] public string? WalletAmountId;
    [JsonName("vip_wallet_amount_id")] public string? VipWalletAmountId;
}
