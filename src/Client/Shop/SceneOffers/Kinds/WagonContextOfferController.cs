/*
 * Compares the collection just shown with the wagon's at this location, and enables or retries the
 * offer when they match.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes when the player leaves the wagon's collection unfinished.</summary>
[TypeKey<ContextOfferController>("wagon_offer")]
public sealed class WagonContextOfferController(WagonContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly WagonContextOfferModel _model = model;

    public override void LastDialogClosed(DialogContext context)
    {
        if (context is not CollectionDialogContext { Building.Collection: { } shown })
            return;
        // Searched for only while the model has no building, so one that was found is kept for
        // later closings.
        if (_model.CollectionBuilding is null)
            _model.Setup((_model.Description.Generator as WagonOfferGeneratorDescription)?.FindCollectionModelOnLocation(Location));
        // Descriptions are compared, not the collections themselves; closing a collection's window
        // under another id does the setup but enables nothing.
        EnableOrRetryIf(context.DialogId == "collection" && shown.Description == _model.CollectionBuilding?.Collection?.Description);
    }

    protected override bool IsAvailableInContext() => base.IsAvailableInContext() && _model.Check();
}
