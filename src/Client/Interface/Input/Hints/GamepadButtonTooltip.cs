using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A key cap: names the key, or the gamepad's button, behind a virtual button.</summary>
public sealed class GamepadButtonTooltip : GamepadWatcher
{
    [Authored] private Text _label;
    [Authored] private CanvasGroup _group;
    [Authored] private ButtonName _buttonName;

    /// <summary>Names the button's second key.</summary>
    [Authored] private bool _alternative;

    protected override void Refresh()
    {
        var manager = GamepadManager.Instance;
        var keys = manager?.Keys ?? new KeyboardActions(Stage.Preferences);
        _label.Value = keys.LabelOf(_buttonName, manager?.GamepadType ?? GamepadType.Keyboard, _alternative);
        _group.Alpha = _label.Value.Length > 0 && (manager is null || IsGamepadInUse) ? 1 : 0;
    }
}
