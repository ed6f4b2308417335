namespace Murvel.Client.Interface;

/// <summary>Opens a trader's offers.</summary>
/// <param name="isGoldTrader">Counts only without an avatar view.</param>
public sealed class TraderDialogContext(bool isDovecote, bool isGoldTrader, string? avatarViewId) : DialogContext("trader")
{
    public bool IsDovecote => isDovecote;

    public bool IsGoldTrader => isGoldTrader;

    public string? AvatarViewId => avatarViewId;
}
