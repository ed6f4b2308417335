/*
 * Opens the craft window; being permanent, its context outlasts visits to other windows.
 */
namespace Murvel.Client.Interface;

public sealed class CraftDialogContext() : DialogContext("craft")
{
    public override bool IsPermanent => true;
}
