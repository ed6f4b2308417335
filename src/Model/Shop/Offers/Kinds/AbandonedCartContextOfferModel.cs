/*
 * Checks whether the abandoned cart may be offered again, and reports the sale back to the cart.
 * SetTargetPack keeps the pack's id in the offer's record, where SetBought later finds it, so it
 * has to be called before the purchase.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Comes after a store payment was left, for the players of an A/B test.</summary>
[TypeKey<ContextOfferModel>("abandoned_cart_offer")]
public sealed class AbandonedCartContextOfferModel(
    AbandonedCartContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    public bool Check()
    {
        var (tests, cart) = (World.AbTests.Builtin, World.Player.ShopV2Model.AbandonedCart);
        // The test with a discount also needs the player's personal flag; the one without a
        // discount is enough by itself.
        return ((tests.AbandonedCartWithDiscount.IsAbActive && World.UserPersonalConfig.AbandonedCartOfferDiscountEnabled)
                || tests.AbandonedCartWithoutDiscount.IsAbActive)
            && cart.CheckAbandonedCartIsAvailable()
            && description.SlotIds.Contains(cart.AbandonedPack?.Description.Slot.Id);
    }

    public void SetTargetPack(string packId) => GetData<AbandonedCartContextOfferData>().TargetPackId = packId;

    public override void SetBought()
    {
        base.SetBought();
        // A record without a target pack leaves the cart as it is.
        if (Data is AbandonedCartContextOfferData { TargetPackId: { Length: > 0 } packId })
            World.Player.ShopV2Model.AbandonedCart.OnAbandonedPackSold(packId);
    }
}
