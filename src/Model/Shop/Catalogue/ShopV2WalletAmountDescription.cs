using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>An amount of a currency that the server keeps.</summary>
public sealed class ShopV2WalletAmountDescription(string id, RawNode node) : Description(id)
{
    public string WalletId { get; } = node.GetId<ResourceViewDescription>("wallet_id");
    public int Amount { get; } = node.GetInt("amount");
}
