using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// Holds a hotkey, and its cap, that come a moment after their control: whoever still presses that key for what lay before would press
/// this unread.
/// </summary>
public sealed class LateHotkey : ControllerBase
{
    [Authored] private GamepadButtonHotkey _hotkey;
    [Authored] private CanvasGroup _group;

    /// <summary>Seconds.</summary>
    [Authored] private float _delay = 0.7f;

    protected override void OnEnable()
    {
        SetShown(false);
        Run(ShowLater());
    }

    private IEnumerator ShowLater()
    {
        yield return Wait.RealSeconds(_delay);
        SetShown(true);
    }

    private void SetShown(bool isShown) => (_hotkey.Enabled, _group.Alpha) = (isShown, isShown ? 1 : 0);
}
