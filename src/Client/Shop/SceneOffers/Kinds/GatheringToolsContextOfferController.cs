/*
 * Has no trigger of its own: the offer is enabled from construction, and the context test with the
 * model's check decides at each query whether it is available.
 */
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Offers tools where there is much to gather.</summary>
[TypeKey<ContextOfferController>("gathering_tools")]
public sealed class GatheringToolsContextOfferController(GatheringToolsContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: true)
{
    private readonly GatheringToolsContextOfferModel _model = model;

    protected override bool IsAvailableInContext() => base.IsAvailableInContext() && _model.Check();
}
