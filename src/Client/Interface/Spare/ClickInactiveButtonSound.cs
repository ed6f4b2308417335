using Murvel.Client.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Lets a button that can't be used answer clicks with a sound.</summary>
public sealed class ClickInactiveButtonSound : ControllerBase, IPointerClickHandler
{
    [Authored] private Button _button;

    public void OnPointerClick(PointerEvent pointer) => PlayIfInactive(_button);

    internal static void PlayIfInactive(Button button)
    {
        if (!button.Interactable)
            GameManager.Instance?.DialogsManager.PlaySound(ButtonController.InactiveSound);
    }
}
