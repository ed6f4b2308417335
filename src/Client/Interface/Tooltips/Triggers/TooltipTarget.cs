using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// Gives a control the tooltip of the first <see cref="ITooltipInfoProvider"/> beside it that has one. A click opens and closes it,
/// unless the template asks for another way, and so does a mouse that rests on it.
/// </summary>
public sealed class TooltipTarget
    : GamepadWatcher, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler, IPointerHoverHandler, ISelectHandler, IGamepadTooltipTarget
{
    /// <summary>Seconds for which a mouse has to rest.</summary>
    private const float HoverDelay = 0.4f;

    /// <summary>Seconds for which it is shown after a key.</summary>
    private const float AnswerTime = 4;

    /// <summary>Otherwise its caption is in capitals.</summary>
    [Authored] private bool _doNotCapsHeader = true;

    /// <summary>Keys and gamepads pass it by.</summary>
    [Authored] private bool _disableWhenGamepadIsConnected;

    /// <summary>It is shown while the control is pressed.</summary>
    [Authored] private bool _forceHold;

    [Authored] private bool _forceClick;

    /// <summary>It opens at the press; a long press closes it again at the release.</summary>
    [Authored] private bool _forceMixed;

    /// <summary>For controls whose double click does something else, such as cells.</summary>
    [Authored] private bool _skipDoubleClicks;

    /// <summary>The tooltip is for a mouse that rests. A click means the button in which it lies, if there is one.</summary>
    [Authored] private bool _leavesClicks;

    /// <summary>For controls of the HUD, where the game goes on without another click: the tooltip closes when the mouse leaves.</summary>
    [Authored] private bool _leavesWithMouse;

    /// <summary>Canvas units.</summary>
    [Authored] private Vector3 _tooltipPositionOffset;

    private AbstractTooltipBehavior? _behavior;
    private NavigationMode _initialNavigation;
    private Routine? _hover;
    private bool _isHovered;

    public List<SceneObject> ShowWhenTooltipObjects { get; set; } = [];

    public List<SceneObject> HideWhenTooltipObjects { get; set; } = [];

    /// <summary>The tooltip stays centred over the control.</summary>
    public bool FixedHorizontal { get; set; }

    public Vector3 TargetPosition => Transform.ToWorld(_tooltipPositionOffset);

    internal bool DoNotCapsHeader => _doNotCapsHeader;

    private Button? ButtonAround => _leavesClicks ? Owner.Up<Button>() : null;

    private AbstractTooltipBehavior? Behavior => _behavior ??= GameManager.Instance is { } game ? ChooseBehavior(game.UiManager) : null;

    /// <summary>Why the control can't be used matters more than what it is for.</summary>
    public ITooltipModel? GetModel() =>
        Get<BlockedReason>()?.GetTooltipModel()
        ?? Owner.GetAll<ITooltipInfoProvider>().Select(static provider => provider.GetTooltipModel())
            .FirstOrDefault(static model => model is not null);

    public void OnPointerDown(PointerEvent pointer)
    {
        // The press may ask for the tooltip with its buttons.
        EndHover();
        if (_leavesClicks)
        {
            ButtonAround?.OnPointerDown(pointer);
            return;
        }

        // So that a press elsewhere deselects it.
        if (Stage.Ui.Selected is null)
            Stage.Ui.Select(Owner);
        Behavior?.HandlePointerDown(pointer);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        ButtonAround?.OnPointerUp(pointer);
        _behavior?.HandlePointerUp();
        if (pointer.Dragged is not null)
            _behavior?.DisableTooltip();
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (_leavesClicks)
            ButtonAround?.OnPointerClick(pointer);
        else if (pointer.Dragged is null)
            Behavior?.HandleOnClick(pointer);
    }

    public void OnPointerEnter(PointerEvent pointer)
    {
        // What appears below a mouse that rests wasn't asked about, nor is what has just been clicked.
        if (pointer.Id != Touch.MouseId || pointer.Delta == Vector2.Zero || pointer.Hit?.Up<TooltipTarget>() != this
            || Behavior is not { } behavior)
            return;
        EndHover();
        _isHovered = true;
        _hover = Run(ShowWhileHovered(behavior));
    }

    public void OnPointerExit(PointerEvent pointer)
    {
        _isHovered = false;
        if (_leavesWithMouse && pointer.Id == Touch.MouseId)
            _behavior?.DisableTooltip();
    }

    public void OnSelect()
    {
    }

    public void OnDeselect() => _behavior?.HandleDeselect();

    public void HandleGamepadDown() => Behavior?.ShowTooltip();

    public void HandleGamepadUp() => _behavior?.DisableTooltip();

    /// <summary>Shows it until the mouse does something here, what it told is no longer so, or it has been read.</summary>
    public void ShowForAWhile()
    {
        if (Behavior is not { } behavior)
            return;
        EndHover();
        behavior.ShowTooltip();
        _hover = Run(HideLater(behavior));
    }

    protected override void OnCreate() => _initialNavigation = Get<Selectable>()?.Navigation ?? NavigationMode.None;

    protected override void OnDisable()
    {
        EndHover();
        _behavior?.HandleDisable();
    }

    protected override void Refresh()
    {
        if (_disableWhenGamepadIsConnected)
            Get<Selectable>()?.Navigation = IsGamepadInUse ? NavigationMode.None : _initialNavigation;
    }

    private void EndHover()
    {
        if (_hover is { IsDone: false })
            _behavior?.DisableTooltip();
        _isHovered = false;
        _hover?.Stop();
        _hover = null;
    }

    private IEnumerator ShowWhileHovered(AbstractTooltipBehavior behavior)
    {
        for (var time = 0f; time < HoverDelay; time += Stage.Time.RealDelta)
        {
            // A press says that the player knows the control, or asks for the tooltip itself.
            if (!_isHovered || behavior.IsOpen || Stage.Input.Held(MouseButton.Left))
                yield break;
            yield return null;
        }

        if (!behavior.ShowToRestingMouse())
            yield break;
        while (_isHovered && behavior.IsOpen)
            yield return null;
        behavior.DisableTooltip();
    }

    private IEnumerator HideLater(AbstractTooltipBehavior behavior)
    {
        for (var time = 0f; time < AnswerTime && behavior.IsOpen && GetModel() is not null; time += Stage.Time.RealDelta)
            yield return null;
        behavior.DisableTooltip();
    }

    private AbstractTooltipBehavior ChooseBehavior(UiManager ui) =>
        _forceHold ? new HoldTooltipBehavior(this, ui)
        : _forceClick ? new ClickTooltipBehavior(this, ui, _skipDoubleClicks)
        : _forceMixed ? new MixedTooltipBehavior(this, ui)
        : Owner.Up<AbstractTooltipController>() is not null ? new SubTooltipBehavior(this, ui)
        : new ClickTooltipBehavior(this, ui, _skipDoubleClicks);
}
