/*
 * Turns a reply of the offer server into read-only properties, all in the constructor. Items come
 * as numbered pairs of keys. ItemKey and AmountKey build those names both for reading here and for
 * AdOfferFallbacksDescription, which writes replies of the same shape.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>An offer that the offer server has made for the player.</summary>
public sealed class OfferDescription
{
    /// <summary>
    /// The highest number looked for; counting starts at 1, so goods 1, 2 and 3 are read.
    /// </summary>
    private const int MaxItems = 3;

    public OfferDescription(RawNode node)
    {
        // Gaps are skipped, and each amount is read by its item's own number: with goods 1 and 3
        // present, Items has two entries, in that order and with the right amounts.
        Items =
        [
            .. Enumerable.Range(1, MaxItems)
                .Where(n => node.ContainsKey(ItemKey(n)))
                .Select(n => new Item(node.GetString(ItemKey(n)), node.ConvertObjectToInt(AmountKey(n)))),
        ];
        EndTs = node.ConvertObjectToDouble("end_ts");
        CooldownEndTs = node.ConvertObjectToDouble("cooldown_end_ts");
        ShopV2TransactionId = node.GetString("shop_v2_transaction_id");
        // The fallback reads a property that must already be set, so ShopV2TransactionId has to be
        // assigned first.
        TransactionId = node.GetString("payment_id", ShopV2TransactionId);
        OfferId = node.GetString("offer_id");
        // Falls back to OfferId in the same way, so it must stay below that assignment.
        OfferIdForAfPurchase = node.GetString("offer_id_for_af_purchase", OfferId);
        OfferViewId = node.GetString("offer_view_id");
        OfferUid = node.GetString("offer_guid");
        ArmorScore = node.ConvertObjectToFloat("armor_score");
        WeaponScore = node.ConvertObjectToFloat("weapon_score");
        WorkbenchScore = node.ConvertObjectToFloat("workbench_score");
        TotalUsd = node.ConvertObjectToFloat("total_usd");
        ShowDiscount = node.GetBool("discount_shown");
        Discount = node.ConvertObjectToFloat("discount");
    }

    public IReadOnlyList<Item> Items { get; }
    /// <summary>
    /// Becomes the expiry time of the content that ServerOfferManagerDescription generates.
    /// </summary>
    public double EndTs { get; }

    /// <summary>When the next offer of its kind may be asked for.</summary>
    public double CooldownEndTs { get; }

    /// <summary>The store's product, if the server names it.</summary>
    public string ShopV2TransactionId { get; }

    /// <summary>The server's own name of the price.</summary>
    public string TransactionId { get; }

    public string OfferId { get; }
    public string OfferIdForAfPurchase { get; }
    public string OfferViewId { get; }
    public string OfferUid { get; }
    public float ArmorScore { get; }
    public float WeaponScore { get; }
    public float WorkbenchScore { get; }
    public float TotalUsd { get; }
    public bool ShowDiscount { get; }

    /// <summary>A fraction.</summary>
    public float Discount { get; }

    /// <summary>
    /// Shared by reader and writer, so a change here reaches both, but the server's replies must
    /// use the same name. Number 2 gives coinId_good_2.
    /// </summary>
    internal static string ItemKey(int number) => $"coinId_good_{number}";

    internal static string AmountKey(int number) => $"coinId_good_{number}_amount";

    /// <summary>
    /// The id may name a coin, a server item meaning or an inventory stack;
    /// ServerOfferManagerDescription finds out which.
    /// </summary>
    public sealed record Item(string Id, int Amount);
}
