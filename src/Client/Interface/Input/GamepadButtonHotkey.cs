using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// Lets a virtual button press the control that this lies on or in. A press that began always ends: also when a window opens
/// over the control or the control is hidden.
/// </summary>
/// <remarks>In nearly all windows E takes what is ready or is the main button, V makes something or is the other one beside it, and Escape the way back. Y pays in the shop.</remarks>
public sealed class GamepadButtonHotkey : ControllerBase
{
    private readonly PointerEvent _pointer = new();
    private GamepadNavigation? _navigation;
    private SceneObject? _pressed;

    public ButtonName ButtonName { get; set; }

    protected override void OnEnable()
    {
        if (GamepadManager.Instance is not { } gamepad)
            return;
        _navigation = gamepad.GamepadNavigation;
        var button = gamepad.GetButton(ButtonName);
        ListenWhileShown(button, nameof(button.OnPress), (OnPressGamepadButton)OnPress);
        ListenWhileShown(button, nameof(button.OnPressUnused), (OnPressGamepadButton)OnPressUnused);
        ListenWhileShown(button, nameof(button.OnRelease), Release);
        ListenWhileShown(_navigation, nameof(_navigation.OnContextChanged), ReleaseIfCovered);
    }

    protected override void OnDisable() => Release();

    private void OnPress(ref bool handled)
    {
        if (handled || FindTarget() is not { } target || !IsUsable(target))
            return;
        handled = true;
        Press(target);
    }

    private void OnPressUnused(ref bool handled)
    {
        if (handled || FindTarget()?.Get<BlockedReason>() is not { Reason: not null } blocked)
            return;
        handled = true;
        blocked.OnSubmit();
    }

    private void Press(SceneObject target)
    {
        _pressed = target;
        _pointer.ClickTime = Stage.Time.RealNow;
        _pointer.Position = _pointer.PressPosition = (target.Transform as Rect)?.ScreenArea().Center ?? default;

        // Pressing selects a control; a hotkey leaves the selection where it was.
        var selected = Stage.Ui.Selected;
        Stage.Ui.Send<IPointerDownHandler, PointerEvent>(target, _pointer, static (handler, pointer) => handler.OnPointerDown(pointer));
        if (Stage.Ui.Selected == target)
            Stage.Ui.Select(selected);
        Stage.Ui.Submit(target);
    }

    private SceneObject? FindTarget() =>
        (Owner.Up<IPointerDownHandler>() as Component)?.Owner is { } target && _navigation?.CheckContext(target) == true ? target : null;

    private static bool IsUsable(SceneObject target)
    {
        if (target.Get<Selectable>() is { } control)
            return control.IsInteractable;
        for (var node = target; node is not null; node = node.Parent)
        {
            if (node.Get<CanvasGroup>() is { Enabled: true, Interactable: false })
                return false;
        }

        return true;
    }

    private void ReleaseIfCovered()
    {
        if (_pressed is not null && _navigation?.CheckContext(_pressed) == false)
            Release();
    }

    // Not through the interface's events: those no longer reach a control that was hidden meanwhile.
    private void Release()
    {
        var target = _pressed;
        _pressed = null;
        if (!target.Alive())
            return;
        for (var i = 0; i < target.Components.Count; i++)
            (target.Components[i] as IPointerUpHandler)?.OnPointerUp(_pointer);
    }
}
