/*
 * Enables the offer, or tries it again, when the "craft" window closes on a building whose
 * workbench is a shed and the model accepts the two.
 */
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes when the player leaves a shed without food.</summary>
[TypeKey<ContextOfferController>("shed_feeder")]
public sealed class ShedFeederContextOfferController(ShedFeederContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly ShedFeederContextOfferModel _model = model;

    /// <summary>
    /// The pattern fails for other workbenches, so the model's check sees only sheds.
    /// </summary>
    public override void LastDialogClosed(DialogContext context) => EnableOrRetryIf(
        context is WorkbenchCraftDialogContext { DialogId: "craft", Building: { Workbench: ShedWorkbench shed } building }
        && _model.Check(building, shed));
}
