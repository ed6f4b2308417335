using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes when the donuts have run low, and are still low a while later.</summary>
[TypeKey<ContextOfferController>("coins")]
public sealed class CoinsContextOfferController(CoinsContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly CoinsContextOfferModel _model = model;

    public override void Init()
    {
        Listen(Player.Donut, nameof(Resource.AmountChanged), (Resource _, double before, double now) => _model.DonutChanged(before, now));
        Listen(_model, nameof(_model.OnTimeDelayElapsed), () => EnableIf(_model.RecheckDonut()));
    }
}
