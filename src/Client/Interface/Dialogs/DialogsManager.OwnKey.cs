using Murvel.Platform.Input;

namespace Murvel.Client.Interface;

/// <content>The key that has opened a window from the HUD is also one of its closing button, like Escape.</content>
public sealed partial class DialogsManager
{
    private GamepadButton? _opener;

    private void SetOpener(GamepadButton? button)
    {
        _opener?.OnPressUnused -= OnOpenerPressed;
        _opener = button;
        _opener?.OnPressUnused += OnOpenerPressed;
    }

    // Further keys of the same button, and a gamepad's, have other work to do in windows: the arrows move the selection.
    private void OnOpenerPressed(ref bool handled)
    {
        if (!handled && !HasDialogBelowTopmost && _opener is { LastKey: not Key.None } button
            && button.LastKey == _manager?.GamepadManager.Keys.KeysOf(button.Name)[0])
            handled = HandleNativeReturn();
    }
}
