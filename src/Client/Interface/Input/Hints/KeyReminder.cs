using Murvel.Client.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Lies on a key cap, which hops when the main key was pressed and had nothing to do: whoever expects that to work sees which key does.</summary>
public sealed class KeyReminder : ControllerBase
{
    [Authored] private UiAnimator _animator;

    protected override void OnEnable()
    {
        var main = GamepadManager.Instance?.GetButton(ButtonName.West);
        ListenWhileShown(main, nameof(GamepadButton.OnPressUnused), (OnPressGamepadButton)OnPressUnused);
    }

    private void OnPressUnused(ref bool handled)
    {
        if (!handled && GamepadManager.Instance?.GamepadNavigation.CheckContext(Owner) == true)
            _animator.SetTrigger("remind");
    }
}
