/*
 * Reacts to the closing of three building windows, collects the building into the model and
 * enables the offer, leaving the model's check to the availability test.
 */
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes when the player leaves a building's upgrade unpaid.</summary>
[TypeKey<ContextOfferController>("collection_shop_discount")]
public sealed class CollectionShopDiscountContextOfferController(
    CollectionShopDiscountContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly CollectionShopDiscountContextOfferModel _model = model;

    public override void LastDialogClosed(DialogContext context)
    {
        if (context is not BuildingDialogContext { DialogId: "craft" or "collection" or "collection_upgrade", Building: { } building })
            return;
        // Collected before enabling, so that listeners of the status event that ask for
        // availability find this building's context already there.
        _model.CollectContext(building);
        SetEnabled();
    }

    protected override bool IsAvailableInContext() => base.IsAvailableInContext() && _model.Check();
}
