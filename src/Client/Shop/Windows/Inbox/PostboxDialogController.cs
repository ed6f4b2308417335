/*
 * Hosts the inbox in a dialog of its own: it initialises the inbox controller with its postbox
 * texts and filter, fills it when the dialog shows and closes it when the dialog hides.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>The inbox, as the postbox shows it.</summary>
[TypeKey<DialogController>(PostboxDialogController.Id)]
public sealed class PostboxDialogController : DialogPanelController
{
    public const string Id = "postbox";

    [Authored] private ShopV2InboxController _inboxController;

    protected override void OnInit() => _inboxController.Init(_manager, isShop: false);

    protected override void OnShow() => _inboxController.UpdateContent(true);

    protected override void OnHide() => _inboxController.OnHide();
}
