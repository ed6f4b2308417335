using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes on arrival with a damaged backpack that the shop can repair.</summary>
[TypeKey<ContextOfferController>("backpack_repair_durability_offer")]
public sealed class BackpackRepairDurabilityContextOfferController(
    BackpackRepairDurabilityContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly BackpackRepairDurabilityContextOfferModel _model = model;

    public override void WhenNothingOnScreenOnLoad() => EnableIf(_model.Check());
}
