using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Shared.Data;

namespace Murvel.Client.Places;

/// <summary>Tells what a migration of the save has changed, and what the player got for it.</summary>
public sealed class CompensationDialogPresenter(GameManager manager) : ModalDialogPresenter
{
    private const PostMigrationNotificationRestrictionType Restriction = PostMigrationNotificationRestrictionType.OnlyHome;

    public override bool CanShow() =>
        manager.RunningPlayer.HasPostMigrationNotifications(Restriction) && manager.RunningPlayer.ShopInbox.HasNotNotifiedCompensations();

    protected override ModalDialogController? GetDialog()
    {
        var dialog = manager.DialogsManager.Get<CompensationDialog>();
        dialog?.SetRestriction(Restriction);
        return dialog;
    }
}
