using Murvel.Platform.Animation;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Tells an animator whether the player works without the mouse. Controls that a hotkey presses need no highlight.</summary>
public sealed class GamepadAnimatorHighlight : GamepadWatcher
{
    [Authored] private Animator _animator;
    [Authored] private GamepadButtonHotkey? _hotkey;

    protected override void Refresh()
    {
        if (_hotkey is not { Owner.ActiveSelf: true })
            _animator.SetBool("HighlightEnabled", IsGamepadInUse);
    }
}
