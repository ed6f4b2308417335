using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>One purchase made in the web shop.</summary>
public sealed class ShopV2WebShopItemModel(RawNode node, World world)
{
    public string TransactionId { get; } = node.GetString("transaction_id");

    /// <summary>It came from a promo code.</summary>
    public bool IsPromo { get; } = node.GetBool("is_promo");

    public List<string> PackIds { get; } = node.GetNodeList("sku_items").ConvertAll(item => item.GetString("sku_id"));

    /// <summary>The server has marked it used, so it is to be delivered.</summary>
    public bool IsTransactionCompleted { get; internal set; }

    public string? TransactionRequestRevision { get; internal set; }

    /// <summary>Drops the packs that the game doesn't have.</summary>
    public void Validate()
    {
        foreach (string id in PackIds.FindAll(id => !world.References.ShopV2Packs.ContainsKey(id)))
        {
            GameLog.Error($"ShopV2WebShopItemModel: pack with id {id} not found. Transaction {TransactionId} is ignored");
            PackIds.Remove(id);
        }
    }
}
