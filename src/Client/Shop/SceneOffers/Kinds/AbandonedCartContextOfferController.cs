/*
 * Uses the model's check twice: Init sets the session flag to its result, and the availability
 * test runs it again, so an enabled offer stops being available once the check fails.
 */
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes after a payment in the store was left.</summary>
[TypeKey<ContextOfferController>("abandoned_cart_offer")]
public sealed class AbandonedCartContextOfferController(AbandonedCartContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly AbandonedCartContextOfferModel _model = model;

    public override void Init() => _model.SetEnabledInSession(_model.Check());

    protected override bool IsAvailableInContext() => base.IsAvailableInContext() && _model.Check();
}
