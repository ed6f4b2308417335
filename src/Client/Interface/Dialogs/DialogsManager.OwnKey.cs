using System.Collections;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <content>The key that has opened a window from the HUD closes it again.</content>
public sealed partial class DialogsManager
{
    private GamepadButton? _opener;

    private void SetOpener(GamepadButton? button)
    {
        _opener?.OnPressUnused -= OnOpenerPressed;
        _opener = button;
        _opener?.OnPressUnused += OnOpenerPressed;
    }

    private void OnOpenerPressed(ref bool handled)
    {
        if (handled || HasDialogBelowTopmost || _opener is not { LastKey: not Key.None } button
            || button.LastKey != _manager?.GamepadManager.Keys.KeysOf(button.Name)[0])
            return;
        handled = true;
        Run(CloseUnlessSelectionMoves(GetTopmostDialog(), Stage.Ui.Selected));
    }

    /// <summary>Some of these keys also step through the window, and do no more than that while there is a way on.</summary>
    private IEnumerator CloseUnlessSelectionMoves(DialogController? window, SceneObject? selected)
    {
        yield return null;
        if (GetTopmostDialog() == window && Stage.Ui.Selected == selected)
            HandleNativeReturn();
    }
}
