/*
 * Starts disabled and decides anew whenever a dialog closes. EnableIf gets true only after the
 * "collection" dialog, and only if the model's check accepts the collection found at this
 * location.
 */
namespace Murvel.Client.Battle.Offers.Kinds;

/// <summary>Comes when the player leaves a bridge unfinished.</summary>
[TypeKey<ContextOfferController>("bridge_offer")]
public sealed class BridgeContextOfferController(BridgeContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly BridgeContextOfferModel _model = model;

    public override void LastDialogClosed(DialogContext context) =>
        EnableIf(context.DialogId == "collection" && _model.CheckCollection(_model.FindCollectionModelOnLocation(Location)));
}
