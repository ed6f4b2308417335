/*
 * Starts enabled and waits for no event, so availability rests on the base's context test and then
 * the model's check, both run anew at every query.
 */
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Offers a better backpack than the one that is worn.</summary>
[TypeKey<ContextOfferController>("backpack_offer")]
public sealed class BackpackContextOfferController(BackpackContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: true)
{
    private readonly BackpackContextOfferModel _model = model;

    protected override bool IsAvailableInContext() => base.IsAvailableInContext() && _model.Check();
}
