using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A key cap: names the key, or the gamepad's button, behind a virtual button.</summary>
public sealed class GamepadButtonTooltip : GamepadWatcher
{
    /// <summary>How much of it is seen on a control that is switched off, however much that fades, so that the key doesn't seem to work.</summary>
    private const float AlphaWhileOff = 0.32f;

    [Authored] private Text _label;
    [Authored] private CanvasGroup _group;
    [Authored] private ButtonName _buttonName;

    /// <summary>Names the button's second key.</summary>
    [Authored] private bool _alternative;

    private Selectable? _control;
    private bool _isSeen;

    protected override void OnEnable()
    {
        _control = Owner.Up<Selectable>();
        base.OnEnable();
    }

    protected override void OnLateUpdate() => ShowState();

    protected override void Refresh()
    {
        var manager = GamepadManager.Instance;
        var keys = manager?.Keys ?? new KeyboardActions(Stage.Preferences);
        _label.Value = keys.LabelOf(_buttonName, manager?.GamepadType ?? GamepadType.Keyboard, _alternative);
        _isSeen = _label.Value.Length > 0 && (manager is null || IsGamepadInUse);
        ShowState();
    }

    private void ShowState() => _group.Alpha = !_isSeen ? 0 : _control is { Interactable: false, DisabledAlpha: < 1 and var faded } ? AlphaWhileOff / faded : 1;
}
