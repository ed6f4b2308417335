/*
 * Window navigation steps and the South, North and East buttons are turned into selection moves,
 * submits, tooltips and going back, all wired up in Init. A context or device change only asks for
 * a selection; the next late update makes it, remembers the last usable one and then places the
 * ring. What is selected counts only while it is alive, active and inside the context root, so
 * without a root accept and tooltip find nothing to act on.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Lets the virtual gamepad move the selection, press it, ask for its tooltip and go back; a ring shows where it is.</summary>
public sealed class GamepadInputModule : ControllerBase
{
    /// <summary>
    /// In the ring's own units, so ShowRing scales it when it needs pixels.
    /// </summary>
    private const float RingMargin = 5;

    [Authored] private Rect _ring;

    private GameManager _manager = null!;
    private GamepadManager? _gamepad;
    /// <summary>
    /// Kept when the selection is lost, so that moves and the default selection can start from it
    /// if it is usable again.
    /// </summary>
    private SceneObject? _lastSelection;
    private IGamepadTooltipTarget? _tooltipTarget;
    /// <summary>
    /// Set by events, read once in the next late update and then dropped, even if nothing could be
    /// selected.
    /// </summary>
    private bool _wantsSelection;

    /// <summary>The back key that is held was meant for a window.</summary>
    private bool _isBackForWindow;

    private SceneObject? Context => _gamepad?.GamepadNavigation.ContextRoot;

    private SceneObject? Selected => Stage.Ui.Selected is { } selected && IsUsable(selected) ? selected : null;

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
        // Noted at the press, because by the release the window may already be gone.
        gamepad.GetButton(ButtonName.East).OnPress += (ref bool _) => _isBackForWindow = _manager.DialogsManager.HasDialogs;
        gamepad.GetButton(ButtonName.East).OnRelease += OnBackRelease;
        // Read once here, whereas LogSelection reads the setting at each move.
        if (manager.Settings.Development.LogGamepad)
            LogInput(gamepad);
    }

    protected override void OnLateUpdate()
    {
        var isInUse = _gamepad is { IsGamepadConnected: true } && Context is not null;
        if (isInUse && _wantsSelection && Selected is null)
        {
            Stage.Ui.RebuildAll();
            SelectDefault();
        }

        _wantsSelection = false;
        _lastSelection = Selected ?? _lastSelection;
        ShowRing(isInUse ? Selected : null);
    }

    /// <summary>Where the selection moves on from.</summary>
    private SceneObject? Current => Selected ?? (_lastSelection is not null && IsUsable(_lastSelection) ? _lastSelection : null);

    private bool IsUsable(SceneObject node) => node.Alive() && node.ActiveInTree && Context is { } root && node.IsWithin(root);

    private void OnContextChanged()
    {
        _wantsSelection = true;

        // A window that opens anew begins with what it has to offer now.
        if (Context is null)
            _lastSelection = null;
        // The held tooltip belongs to the old context; the later release of North then finds no
        // target and does nothing.
        OnReleaseTooltip();
    }

    private void SelectDefault()
    {
        if (Context is not { } root)
            return;
        // Order of preference: the last selection, a marked control, then the topmost dialog's own
        // choice if it lies in this context.
        if (_lastSelection is not null && IsUsable(_lastSelection) && _lastSelection.Get<Selectable>() is { IsInteractable: true })
            Stage.Ui.Select(_lastSelection);
        else if (root.Down<GamepadDefaultSelection>().Find(static mark => mark.Selectable is { IsInteractable: true }) is { } marked)
            marked.Selectable?.Select();
        else if (_manager.DialogsManager.GetTopmostDialog() is { } window && window.Owner.IsWithin(root))
            window.SelectDefaultControl();
        // Also catches a choice above that was made but left nothing usable selected.
        if (Selected is null)
            Stage.Ui.SelectFirst(root);
    }

    private void OnGamepadNavigation(int x, int y)
    {
        // The first press only selects.
        if (Current is null)
        {
            if (Context is { } root)
                Stage.Ui.SelectFirst(root);
            return;
        }

        // A diagonal makes two moves, sideways first: (1, -1) goes right, then down from wherever
        // that arrived.
        if (x != 0)
            Move(x < 0 ? MoveDirection.Left : MoveDirection.Right);
        if (y != 0)
            Move(y < 0 ? MoveDirection.Down : MoveDirection.Up);
    }

    private void Move(MoveDirection direction)
    {
        LogSelection("before");
        Stage.Ui.Move(Current, direction);

        // With nobody there, a control that was gone for a moment gets the selection back.
        if (Selected is null)
            SelectDefault();
        LogSelection("after");
    }

    private void LogSelection(string moment)
    {
        if (_manager.Settings.Development.LogGamepad)
            Stage.Log.Info($"selection {moment}:{(Stage.Ui.Selected is { } selected ? "/" + selected.Path : "null")}");
    }

    private void LogInput(GamepadManager gamepad)
    {
        foreach (var name in Enum.GetValues<ButtonName>())
        {
            gamepad.GetButton(name).OnPress += (ref bool _) => Stage.Log.Info($"Gamepad button press {name}");
            gamepad.GetButton(name).OnRelease += () => Stage.Log.Info($"Gamepad button release {name}");
        }

        foreach (var name in Enum.GetValues<AxisName>())
            gamepad.GetAxis(name).OnChange += (x, y) => Stage.Log.Info($"Gamepad axis {name} ({x}, {y})");
    }

    // Only within a window: on the HUD the same key attacks, and must not press the button that was clicked last.
    private void OnPressAccept(ref bool handled)
    {
        // Without a usable selection the flag stays as it came, so the press is still free for
        // others.
        if (Selected is { } selected)
            handled = Stage.Ui.Submit(selected);
    }

    private void OnPressTooltip(ref bool handled)
    {
        // Remembered so that the release reaches the same control even if the selection has moved
        // on meanwhile.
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
        // A window that has closed by itself meanwhile needs no key, and nobody asked to quit.
        var isDone = _isBackForWindow && !_manager.DialogsManager.HasDialogs;
        _isBackForWindow = false;
        // If a dialog was open at the press and none is left at the release, nothing more happens.
        // Otherwise going back needs a press that no listener took.
        if (!isDone && _gamepad?.GetButton(ButtonName.East).WasHandled == false)
            _manager.GoBack();
    }

    /// <summary>In pixels. A list may have been scrolled on since.</summary>
    private static Area SeenAreaOf(Rect control)
    {
        var area = control.ScreenArea();
        for (var view = control.Owner.Up<ScrollView>(); view is not null; view = view.Owner.Parent?.Up<ScrollView>())
        {
            // Only what lies in the scrolled content is clipped, view by view outwards; a control
            // scrolled fully out of sight ends up with an empty area and no ring.
            if (view.Content is { } content && control.Owner.IsWithin(content.Owner))
                area = area.Clip(view.Viewport.ScreenArea());
        }

        return area;
    }

    private void ShowRing(SceneObject? selected)
    {
        var area = selected?.Transform is Rect rect ? SeenAreaOf(rect) : default;
        _ring.Owner.SetActive(!area.IsEmpty);
        if (area.IsEmpty)
            return;
        PutRingAbove(selected!);
        // Pixels divided by the scale give the ring's units. At scale 2, a control of 200 by 60
        // pixels gives 100 by 30, plus 10 each way: 110 by 40. The corner then lies 10 pixels
        // outside the control's.
        var scale = _ring.Scale.X;
        _ring.AnchorMin = _ring.AnchorMax = _ring.Pivot = Vector2.Zero;
        _ring.SizeDelta = area.Size / scale + new Vector2(2 * RingMargin);
        _ring.Position = new Vector3(area.Min - new Vector2(RingMargin * scale), 0);
    }

    /// <summary>But below whatever lies over the control's window, such as a tooltip.</summary>
    private void PutRingAbove(SceneObject selected)
    {
        var ring = _ring.Owner;
        // Moving the ring up from below shifts the layer down by one, hence no added 1: ring 1 and
        // layer 3 become layer 2 and ring 3. From above, ring 5 and layer 2 give ring 3.
        if (ring.Parent!.Children.FirstOrDefault(selected.IsWithin) is { } layer && ring.Index != layer.Index + 1)
            ring.Index = layer.Index + (ring.Index < layer.Index ? 0 : 1);
    }
}
