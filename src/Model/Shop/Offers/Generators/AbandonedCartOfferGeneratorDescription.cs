/*
 * Rebuilds the items of the abandoned pack and looks for a cheaper transaction to sell them under.
 * GenerateOfferContent takes the pack's transaction, lets CalculateTransactionId find the new one,
 * and derives the shown discount from the real prices of both, not from the configured percentage.
 * It answers null if there is no abandoned pack with a transaction or no price can be found.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The pack that the player didn't finish paying for, at a lower price.</summary>
[TypeKey<OfferGeneratorDescription>("abandoned_cart_offer")]
public sealed class AbandonedCartOfferGeneratorDescription(string id, RawNode node) : OfferGeneratorDescription(id)
{
    private readonly float _discountFree = node.GetFloat("discount_free");
    private readonly float _discountPaid = node.GetFloat("discount_paid");

    /// <summary>In percent.</summary>
    public static int CalculateDiscount(string initial, string discounted, World world)
    {
        var (before, after) = (world.Providers.Payments.GetItemPrice(initial), world.Providers.Payments.GetItemPrice(discounted));
        // From 20 to 15 gives 25; fractions are cut off. An unknown price of 0 gives no discount
        // and avoids a division by zero.
        return before == 0 || after == 0 ? 0 : (int)((before - after) / before * 100);
    }

    public string? CalculateTransactionId(string initial, World world)
    {
        if (!world.UserPersonalConfig.AbandonedCartOfferDiscountEnabled)
            return initial;
        double price = world.Providers.Payments.GetItemPrice(initial);
        // A price of 20 with a discount of 30 aims at 14.
        double target = price * (100 - (world.Player.Quantile.Free ? _discountFree : _discountPaid)) / 100;
        if (price <= 0 || world.Player.ShopV2Model.GetClosestHigherPriceTransactionId(target, priceRegionalValue: true) is not { } cheaper)
            return null;
        // The nearest price above the target may exceed the initial one, and then the initial
        // transaction stays.
        return world.Providers.Payments.GetItemPrice(cheaper) > price ? initial : cheaper;
    }

    public override OfferGeneratorResult? GenerateOfferContent(ContextOfferModel contextOffer, World world)
    {
        if (world.Player.ShopV2Model.AbandonedCart.AbandonedPack is not { Payment.TransactionId: { Length: > 0 } initial } pack
            || CalculateTransactionId(initial, world) is not { } discounted)
            return null;
        (contextOffer as AbandonedCartContextOfferModel)?.SetTargetPack(pack.Description.Id);
        return new()
        {
            Items = pack.GetResultItems().ConvertAll(item => item.GetData()),
            TransactionId = discounted,
            Discount = CalculateDiscount(initial, discounted, world),
        };
    }
}
