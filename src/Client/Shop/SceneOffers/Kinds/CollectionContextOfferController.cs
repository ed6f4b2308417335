/*
 * Enables the offer when a building's window closes and the model accepts that building; the
 * location is tested only when availability is asked for.
 */
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes when the player leaves a collection that lacks little.</summary>
[TypeKey<ContextOfferController>("collection")]
public sealed class CollectionContextOfferController(CollectionContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly CollectionContextOfferModel _model = model;

    public override void LastDialogClosed(DialogContext context)
    {
        // With IgnoreDialogPanel set, the window's id doesn't matter, but the next condition still
        // demands a building's context with a building in it.
        var counts = context.DialogId is "collection" or "collection_upgrade"
            || _model.Description is CollectionContextOfferDescription { IgnoreDialogPanel: true };
        if (counts && context is BuildingDialogContext { Building: { } building } && _model.CheckBuilding(building))
            SetEnabled();
    }

    protected override bool IsAvailableInContext() => base.IsAvailableInContext() && _model.Check(Location);
}
