/*
 * Builds a personal offer locally from the pack of a context offer. TryChoiceFallbackOffer keeps
 * the entries that suit the player, draws one at random and looks up its pack and basket.
 * ConvertBasketToPersonalOfferResponse writes these into a node with the server's keys, which the
 * OfferDescription constructor then reads like any reply.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Context offers whose packs stand in when the offer server has nothing to show in place of an advert.</summary>
public sealed class AdOfferFallbacksDescription(RawNode node)
{
    public int DurationMinutes { get; } = node.GetInt("duration_minutes");

    /// <summary>
    /// Each id serves twice, for the context offer and for the pack, so the two must share it.
    /// </summary>
    public IReadOnlyList<ContextOfferConvert> ContextOfferConverts { get; } = node.GetNodeList("context_offers").ConvertAll(convert =>
        new ContextOfferConvert(
            convert.GetId<ContextOfferDescription>("context_offer_id"), convert.GetBool("discount_shown"), convert.GetDouble("discount")));

    /// <summary>
    /// Asks only for payer quantile and level, not for the offer's other conditions.
    /// </summary>
    public static bool CheckAvailableInContext(ContextOfferConvert convert, World world)
    {
        var offer = world.References.ContextOffers[convert.ContextOfferId];
        return offer.MatchPayerQuantile(world.Player.Quantile) && offer.MatchLevel(world.Player.Level);
    }

    /// <summary>
    /// Null means that no entry suits the player, or that the drawn one has no pack, no transaction
    /// payment or not exactly one basket. There is no second draw in that case.
    /// </summary>
    public OfferDescription? TryChoiceFallbackOffer(World world)
    {
        var candidates = ContextOfferConverts.Where(convert => CheckAvailableInContext(convert, world)).ToList();
        if (candidates.Count == 0)
            return null;
        var chosen = candidates[world.Randoms.EngineRange(0, candidates.Count)];
        return world.References.ShopV2Packs.GetValueOrDefault(chosen.ContextOfferId)
            is { Payment: ShopV2TransactionPaymentDescription payment, BasketIds: [var basketId] } pack
            ? new(ConvertBasketToPersonalOfferResponse(chosen, world.TsNow.Now, pack, payment, world.References.ShopV2Baskets[basketId]))
            : null;
    }

    /// <summary>The reply that the server would have given.</summary>
    public RawNode ConvertBasketToPersonalOfferResponse(
        ContextOfferConvert convert, double now, ShopV2PackDescription pack, ShopV2TransactionPaymentDescription payment,
            ShopV2BasketDescription basket)
    {
        // The keys must be those that OfferDescription reads. Since payment_id isn't written, its
        // TransactionId falls back to the store's transaction. The end is in whole seconds: at
        // 1000.7 with 30 minutes it is 1000 + 1800 = 2800. The 60L makes the product a long, so a
        // large duration doesn't overflow an int.
        var response = new RawNode
        {
            ["end_ts"] = (long)now + DurationMinutes * 60L,
            ["shop_v2_transaction_id"] = payment.TransactionId,
            ["offer_id"] = "cpp_generated",
            ["offer_id_for_af_purchase"] = pack.Id,
            ["offer_guid"] = pack.Id,
            ["discount_shown"] = convert.DiscountShown,
            ["discount"] = convert.Discount,
        };
        // The index starts at 0 and the keys at 1, so the first item goes under coinId_good_1.
        // OfferDescription reads the numbers 1 to 3.
        foreach (var (index, item) in basket.Items.Index())
        {
            response[OfferDescription.ItemKey(index + 1)] = ConvertBasketItemId(item);
            response[OfferDescription.AmountKey(index + 1)] = (long)ConvertBasketItemAmount(item);
        }
        return response;
    }

    /// <summary>Empty for what a personal offer can't give.</summary>
    public static string ConvertBasketItemId(ShopV2ItemDescription item) => item.ToData() switch
    {
        ShopV2StackItemData stack => stack.StackId ?? "",
        ShopV2CoinItemData coin => coin.CoinId ?? "",
        _ => "",
    };

    /// <summary>
    /// A coin counts as 1, and GenerateOfferContent doesn't use the amount of a coin. The 0 goes
    /// with the empty id for other items.
    /// </summary>
    public static int ConvertBasketItemAmount(ShopV2ItemDescription item) => item.ToData() switch
    {
        ShopV2StackItemData stack => stack.StackAmount,
        ShopV2CoinItemData => 1,
        _ => 0,
    };
}

/// <summary>
/// One entry of the settings; its discount values are passed unchanged into the reply.
/// </summary>
public sealed record ContextOfferConvert(string ContextOfferId, bool DiscountShown, double Discount);
