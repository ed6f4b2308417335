/*
 * Opens the clan window; being permanent, it replaces the remembered context of its type when set.
 */
namespace Murvel.Client.Interface;

public sealed class ClanDialogContext() : DialogContext("clans_social")
{
    public override bool IsPermanent => true;
}
