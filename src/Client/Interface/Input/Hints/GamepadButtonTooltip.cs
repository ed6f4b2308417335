using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// A key cap: names the key, or the gamepad's button, behind a virtual button. A window may give one key to several controls, of which one
/// can be used at a time, so a blocked control there shows none.
/// </summary>
public sealed class GamepadButtonTooltip : GamepadWatcher
{
    [Authored] private Text _label;
    [Authored] private CanvasGroup _group;
    [Authored] private ButtonName _buttonName;

    /// <summary>Names the button's second key.</summary>
    [Authored] private bool _alternative;

    /// <summary>In windows, most players click the control: its key shows once the selection moves by keys.</summary>
    [Authored] private bool _quiet;

    private Selectable? _control;

    protected override void OnEnable()
    {
        _control = Owner.Up<DialogController>() is null ? null : Owner.Up<Selectable>();
        base.OnEnable();
    }

    protected override void OnLateUpdate() => ShowIfOfUse();

    protected override void Refresh()
    {
        var manager = GamepadManager.Instance;
        var keys = manager?.Keys ?? new KeyboardActions(Stage.Preferences);
        _label.Value = keys.LabelOf(_buttonName, manager?.GamepadType ?? GamepadType.Keyboard, _alternative);
        ShowIfOfUse();
    }

    private void ShowIfOfUse() => _group.Alpha = _label.Value.Length > 0 && _control is not { IsInteractable: false }
        && (!_quiet || GamepadManager.Instance is not { IsSelectionSteered: false }) ? 1 : 0;
}
