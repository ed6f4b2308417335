using Murvel.Client.Interface;

namespace Murvel.Client.Characters;

/// <summary>Opens the window for the player's look.</summary>
/// <param name="isBarber">A later visit, which can be left; otherwise the first choice, which has to be made.</param>
/// <param name="onClose">Called once, when the window has closed.</param>
public sealed class CustomizationDialogContext(bool isBarber, Action? onClose = null) : DialogContext(CustomizationDialog.Id)
{
    public bool IsBarber => isBarber;

    public Action? OnClose => onClose;
}
