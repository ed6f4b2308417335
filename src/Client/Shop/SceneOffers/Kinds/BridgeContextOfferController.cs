/*
 * Looks up the bridge's collection at the location when the "collection" window closes, and
 * enables the offer if the model's check accepts it.
 */
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes when the player leaves a bridge unfinished.</summary>
[TypeKey<ContextOfferController>("bridge_offer")]
public sealed class BridgeContextOfferController(BridgeContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly BridgeContextOfferModel _model = model;

    /// <summary>
    /// An offer that is already enabled raises its status event again here.
    /// </summary>
    public override void LastDialogClosed(DialogContext context) =>
        EnableOrRetryIf(context.DialogId == "collection" && _model.CheckCollection(_model.FindCollectionModelOnLocation(Location)));
}
