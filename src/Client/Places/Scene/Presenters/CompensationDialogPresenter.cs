using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Shop;

namespace Murvel.Client.Places;

/// <summary>Tells what a migration of the save has changed, and what the player got for it.</summary>
public sealed class CompensationDialogPresenter(GameManager manager) : ModalDialogPresenter
{
    public override bool CanShow() =>
        manager.RunningPlayer.HasPostMigrationNotifications(CompensationDialog.Restriction) && manager.RunningPlayer.ShopInbox.HasNotNotifiedCompensations();

    protected override ModalDialogController? GetDialog() => manager.DialogsManager.Get<CompensationDialog>();
}
