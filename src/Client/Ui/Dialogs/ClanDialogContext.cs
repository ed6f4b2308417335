/*
 * Opens the clan window by its fixed id, as a permanent dialog.
 */
namespace Murvel.Client.Ui.Dialogs;

public sealed class ClanDialogContext() : DialogContext("clans_social")
{
    public override bool IsPermanent => true;
}
