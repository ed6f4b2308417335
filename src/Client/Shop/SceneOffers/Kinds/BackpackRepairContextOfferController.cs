using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes on arrival with a damaged backpack and no materials for it.</summary>
[TypeKey<ContextOfferController>("backpack_repair")]
public sealed class BackpackRepairContextOfferController(BackpackRepairContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly BackpackRepairContextOfferModel _model = model;

    public override void WhenNothingOnScreenOnLoad() => EnableIf(_model.Check());
}
