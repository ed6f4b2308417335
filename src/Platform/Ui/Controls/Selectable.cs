using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Ui;

/// <summary>
/// A control: it can be selected, switched off, and shows how it is used. One that is switched off still receives pointer
/// events, so that others on the same object can say why.
/// </summary>
public abstract class Selectable : Component, ISelectHandler, IMoveHandler, IPointerDownHandler, IPointerUpHandler, IPointerHoverHandler
{
    private bool _interactable = true;
    private int _hovering;
    private bool _pressed;

    /// <summary>Its own switch; see <see cref="IsInteractable"/>.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value)
                return;
            _interactable = value;
            if (!value && !SelectableWhileOff && IsRunning && Stage.Ui.Selected == Owner)
                Stage.Ui.Select(null);
            ShowState();
        }
    }

    public NavigationMode Navigation { get; set; } = NavigationMode.Automatic;

    /// <summary>Keys reach it while it is switched off too, so that it can say why.</summary>
    public bool SelectableWhileOff { get; set; }

    /// <summary>Turns lighter under the mouse and darker while pressed; by default the graphic on the same object.</summary>
    public Graphic? Target { get; set; }

    /// <summary>Off for controls that the player isn't meant to notice.</summary>
    public bool ShowsTouch { get; set; } = true;

    /// <summary>How much of it is seen while it is switched off, with all on it.</summary>
    public float DisabledAlpha { get; set; } = 0.45f;

    /// <summary>It can be used: it and all groups above are switched on.</summary>
    [NotAuthored]
    public bool IsInteractable
    {
        get
        {
            if (!_interactable || !IsRunning)
                return false;
            for (var node = Owner; node is not null; node = node.Parent)
            {
                if (node.Transform is Rect { Parts.CanvasGroup: { Enabled: true, Interactable: false } })
                    return false;
            }
            return true;
        }
    }

    public void Select() => Stage.Ui.Select(Owner);

    public virtual void OnSelect()
    {
    }

    public virtual void OnDeselect()
    {
    }

    public virtual void OnMove(MoveDirection direction)
    {
        if (Neighbours.Find(this, direction) is { } neighbour)
            neighbour.Select();
    }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        _pressed = true;
        if (IsInteractable && Navigation != NavigationMode.None)
            Select();
        ShowState();
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        _pressed = false;
        ShowState();
    }

    public void OnPointerEnter(PointerEvent pointer)
    {
        _hovering++;
        ShowState();
    }

    public void OnPointerExit(PointerEvent pointer)
    {
        _hovering = Math.Max(0, _hovering - 1);
        ShowState();
    }

    protected override void OnEnable()
    {
        (_hovering, _pressed) = (0, false);
        Stage.Ui.Controls.Add(this);
        ShowState();
    }

    protected override void OnDisable()
    {
        Stage.Ui.Controls.Remove(this);
        if (Stage.Ui.Selected == Owner)
            Stage.Ui.Select(null);
    }

    private void ShowState()
    {
        if (!ShowsTouch || (Target ?? Owner?.Get<Graphic>()) is not { } target)
            return;
        target.Shade = !_interactable ? 0 : _pressed ? -0.12f : _hovering > 0 ? 0.1f : 0;
    }
}
