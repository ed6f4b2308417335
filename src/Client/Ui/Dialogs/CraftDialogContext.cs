/*
 * Opens the craft window by its fixed id, as a permanent dialog.
 */
namespace Murvel.Client.Ui.Dialogs;

public sealed class CraftDialogContext() : DialogContext("craft")
{
    public override bool IsPermanent => true;
}
