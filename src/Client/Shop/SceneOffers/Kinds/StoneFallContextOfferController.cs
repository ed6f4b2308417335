/*
 * Hands the id of the resource that couldn't be gathered to the model's check; a match does
 * nothing if the offer is already enabled or the context forbids it.
 */
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes when the player lacks the tool for a rockfall.</summary>
[TypeKey<ContextOfferController>("stone_fall_offer")]
public sealed class StoneFallContextOfferController(StoneFallContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly StoneFallContextOfferModel _model = model;

    public override void GatherFailed(string resourceId) => EnableIf(_model.Check(resourceId));
}
