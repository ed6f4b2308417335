/*
 * Enables the offer on a window's closing, if the description lists its id.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes when one of some windows closes.</summary>
[TypeKey<ContextOfferController>("dialog_offer")]
public sealed class DialogContextOfferController(ContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    /// <summary>
    /// An empty list accepts every window; with only "craft" listed, closing "collection" does
    /// nothing.
    /// </summary>
    public override void LastDialogClosed(DialogContext context) => EnableIf(
        Model.Description is DialogContextOfferDescription { DialogIds: var ids } && (ids.Count == 0 || ids.Contains(context.DialogId)));
}
