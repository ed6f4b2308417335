using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Lets the virtual gamepad move the selection, press it, ask for its tooltip and go back; a ring shows where it is.</summary>
public sealed class GamepadInputModule : ControllerBase
{
    private const float RingMargin = 5;

    /// <summary>From a window within a window, with something open in it.</summary>
    private const int MostStepsBack = 4;

    /// <summary>Those that open a window.</summary>
    private static readonly ButtonName[] WindowButtons =
    [
        ButtonName.Left, ButtonName.Down, ButtonName.Up, ButtonName.Right, ButtonName.Map, ButtonName.Start, ButtonName.Shop,
        ButtonName.Workshop, ButtonName.Codex, ButtonName.Ladders, ButtonName.News, ButtonName.Calendar,
    ];

    [Authored] private Rect _ring;

    private GameManager _manager = null!;
    private GamepadManager? _gamepad;
    private SceneObject? _lastSelection;
    private IGamepadTooltipTarget? _tooltipTarget;
    private bool _wantsSelection;
    private Key _openingKey;

    /// <summary>Pressed over a window: unless that has a use for it, it leads to the window of its own.</summary>
    private GamepadButton? _otherWindow;
    private int _stepsBack;

    private SceneObject? Context => _gamepad?.GamepadNavigation.ContextRoot;

    private SceneObject? Selected => Stage.Ui.Selected is { } selected && IsUsable(selected) ? selected : null;

    private SceneObject? Hud => _manager.SceneController?.UiController.MainCanvas.Owner;

    /// <summary>Large windows mark by themselves what their main key works on; the ring comes once the selection moves. A question has it at once.</summary>
    private bool ShowsSelection =>
        IsPickingFromHud || _gamepad is { IsSelectionSteered: true } || _manager.DialogsManager.GetTopmostModalDialog() is not null;

    private bool IsPickingFromHud => Context is not null && Context == Hud;

    public void Init(GameManager manager)
    {
        _manager = manager;
        var gamepad = _gamepad = manager.GamepadManager;
        Listen(gamepad.GamepadNavigation, nameof(GamepadNavigation.OnMove), OnGamepadNavigation);
        Listen(gamepad.GamepadNavigation, nameof(GamepadNavigation.OnContextChanged), OnContextChanged);
        Listen(gamepad, nameof(gamepad.OnGamepadChanged), () => { _wantsSelection = true; });
        gamepad.GetButton(ButtonName.South).OnPress += OnPressAccept;
        gamepad.GetButton(ButtonName.North).OnPress += OnPressTooltip;
        gamepad.GetButton(ButtonName.North).OnRelease += OnReleaseTooltip;
        gamepad.GetButton(ButtonName.East).OnRelease += OnBackRelease;
        foreach (var name in Enum.GetValues<ButtonName>())
        {
            var button = gamepad.GetButton(name);
            button.OnPress += (ref bool handled) => handled = handled || PickFromHud(name) || ToggleWindow(button);
        }
    }

    protected override void OnLateUpdate()
    {
        GoToOtherWindow();
        var isInUse = _gamepad is { IsGamepadConnected: true } && Context is not null;
        if (isInUse && _wantsSelection && Selected is null)
        {
            Stage.Ui.RebuildAll();
            SelectDefault();
        }

        // A control that vanishes under the selection hands it on.
        _wantsSelection = Selected is not null;
        _lastSelection = Selected ?? _lastSelection;
        ShowRing(isInUse && ShowsSelection ? Selected : null);
    }

    private bool IsUsable(SceneObject node) => node.Alive() && node.ActiveInTree && Context is { } root && node.IsWithin(root);

    private void OnContextChanged()
    {
        _wantsSelection = true;

        // A window that opens anew begins with what it has to offer now.
        if (Context is null)
            _lastSelection = null;
        OnReleaseTooltip();
    }

    private void SelectDefault()
    {
        if (Context is not { } root)
            return;
        if (_lastSelection is not null && IsUsable(_lastSelection) && _lastSelection.Get<Selectable>() is { IsInteractable: true })
            Stage.Ui.Select(_lastSelection);
        else if (root.Down<GamepadDefaultSelection>().Find(static mark => mark.Selectable is { IsInteractable: true }) is { } marked)
            marked.Selectable?.Select();
        else if (_manager.DialogsManager.GetTopmostDialog() is { } window && window.Owner.IsWithin(root))
            window.SelectDefaultControl();
        if (Selected is null)
            Stage.Ui.SelectFirst(root);
    }

    private void OnGamepadNavigation(int x, int y)
    {
        if (Selected is null)
        {
            SelectDefault();
            return;
        }

        if (x != 0)
            Stage.Ui.Move(Selected, x < 0 ? MoveDirection.Left : MoveDirection.Right);
        if (y != 0)
            Stage.Ui.Move(Selected, y < 0 ? MoveDirection.Down : MoveDirection.Up);
    }

    // Only within a window: on the HUD the same key attacks, and must not press the button that was clicked last.
    private void OnPressAccept(ref bool handled)
    {
        // After a click nothing is selected. A question over the scene first shows its ring, since the press may be meant as a blow.
        if (Selected is null && _manager.DialogsManager.HasDialogBelowTopmost)
            SelectDefault();
        if (Selected is not { } selected)
            return;

        // Nobody can know what it would press before the ring shows that.
        if (!ShowsSelection)
        {
            _gamepad?.SteerSelection();
            handled = true;
            return;
        }

        if (IsPickingFromHud)
            _gamepad?.GamepadNavigation.SetContext(null);
        handled = Stage.Ui.Submit(selected);
    }

    private void OnPressTooltip(ref bool handled)
    {
        _tooltipTarget = Selected?.Get<IGamepadTooltipTarget>();
        _tooltipTarget?.HandleGamepadDown();
    }

    private void OnReleaseTooltip()
    {
        _tooltipTarget?.HandleGamepadUp();
        _tooltipTarget = null;
    }

    private void OnBackRelease()
    {
        if (_gamepad?.GetButton(ButtonName.East).WasHandled == false)
            _manager.GoBack();
    }

    /// <summary>The key that opened a window closes it again, unless windows have a use of their own for it.</summary>
    private bool ToggleWindow(GamepadButton button)
    {
        var key = button.LastKey;
        if (Context is null)
            _openingKey = WindowButtons.Contains(button.Name) && KeyboardActions.IsFree(key) ? key : Key.None;
        else if (key == Key.None)
            return false; // A real gamepad's buttons move the selection, also in a window that a key opened.
        else if (key == _openingKey)
            return CloseWindow(_manager.DialogsManager);
        else if ((button.Name == ButtonName.L2 || WindowButtons.Contains(button.Name)) && KeyboardActions.IsFree(key))
            (_otherWindow, _stepsBack) = (button, 0);
        return false;
    }

    /// <summary>
    /// Goes back, as the player would, and presses the button once more as soon as the HUD hears it. A window that doesn't close stays.
    /// </summary>
    private void GoToOtherWindow()
    {
        if (_otherWindow is not { } button)
            return;
        var windows = _manager.DialogsManager;
        if (Context is null)
        {
            _otherWindow = null;
            button.Repeat();
        }
        else if (button.WasHandled || windows.GetTopmostModalDialog() is not null || _stepsBack++ == MostStepsBack
            || !windows.HandleNativeReturn())
            _otherWindow = null;
    }

    /// <summary>The whole window: the first return may have closed only something in it, such as the map's panel of a place.</summary>
    private static bool CloseWindow(DialogsManager dialogs)
    {
        var window = dialogs.GetTopmostDialog();
        var isHandled = dialogs.HandleNativeReturn();
        if (isHandled && window is not null && dialogs.GetTopmostDialog() == window)
            dialogs.HandleNativeReturn();
        return isHandled;
    }

    /// <summary>While the selection walks over the HUD, its hotkeys rest.</summary>
    private bool PickFromHud(ButtonName pressed)
    {
        if (IsPickingFromHud)
        {
            if (pressed is ButtonName.Select or ButtonName.East)
                _gamepad?.GamepadNavigation.SetContext(null);
            return true;
        }

        if (pressed != ButtonName.Select || Context is not null || Hud is not { } hud)
            return false;
        _gamepad?.GamepadNavigation.SetContext(hud);
        return true;
    }

    private void ShowRing(SceneObject? selected)
    {
        _ring.Owner.SetActive(selected?.Transform is Rect);
        if (selected?.Transform is not Rect rect)
            return;
        var area = rect.ScreenArea();
        var scale = _ring.Scale.X;
        _ring.AnchorMin = _ring.AnchorMax = _ring.Pivot = Vector2.Zero;
        _ring.SizeDelta = area.Size / scale + new Vector2(2 * RingMargin);
        _ring.Position = new Vector3(area.Min - new Vector2(RingMargin * scale), 0);
    }
}
