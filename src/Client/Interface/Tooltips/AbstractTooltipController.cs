using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Base of all tooltip views: it places itself above the control that it is about, or beside it where there is no room.</summary>
public abstract class AbstractTooltipController : ControllerBase
{
    // In canvas units.
    private const float ScreenGap = 10;
    private const float TargetGap = 20;

    [Authored] protected CanvasGroup _canvasGroup;

    private Routine? _showDelay;

    [NotAuthored] public GameManager Manager { get; private set; } = null!;

    [NotAuthored] public bool IsShown { get; private set; }

    [NotAuthored] internal long ShownAtFrame { get; private set; }

    /// <summary>It takes clicks while it is shown.</summary>
    public virtual bool Interactable => false;

    /// <summary>A mouse that rests on a control could never reach the tooltip's buttons. A click opens it for good.</summary>
    public virtual bool SuitsRestingMouse => !Interactable;

    [NotAuthored] public bool HasFocus { get; private set; }

    /// <summary>The back key closes it before the window below it.</summary>
    public virtual bool TakesBackKey => HasFocus;

    protected Rect Rect => (Rect)Transform;

    protected World World => Manager.RunningWorld;

    public void Init(GameManager manager)
    {
        Manager = manager;
        Rect.AnchorMin = Rect.AnchorMax = new Vector2(0.5f);
        Rect.Pivot = new Vector2(0.5f, 0);
        OnInit();
        Hide();
    }

    public void Show(Vector3 position, Area targetRect, ITooltipModel model, bool dontCapsHeader, float delay, bool fixedHorizontal)
    {
        OnBuildTooltip(model, dontCapsHeader);
        Stage.Ui.RebuildNow(Rect);
        AdjustPosition(position, targetRect, fixedHorizontal);
        if (delay > 0)
            _showDelay = Run(ShowAfter(delay));
        else
            Show();
    }

    /// <summary>Shows it where it is.</summary>
    public void Show(ITooltipModel model, bool dontCapsHeader)
    {
        OnBuildTooltip(model, dontCapsHeader);
        Show();
    }

    public virtual void Show()
    {
        ShownAtFrame = Stage.Time.FrameCount;
        SetShown(true);
    }

    /// <summary>Lets keys and gamepads work its buttons until it is hidden.</summary>
    public void TakeFocus()
    {
        if (!Interactable || HasFocus || !Owner.Down<Button>().Exists(static button => button.IsInteractable || button.SelectableWhileOff))
            return;
        HasFocus = true;
        Manager.GamepadManager.GamepadNavigation.TakeOver(Owner);
        Stage.Ui.SelectFirst(Owner);
    }

    /// <summary>Until it is hidden. A mouse that only rests somewhere has asked for no buttons, and may want what is below them.</summary>
    public void LetClicksThrough() => _canvasGroup.Interactable = _canvasGroup.BlocksInput = false;

    public virtual void Hide()
    {
        if (HasFocus)
            Manager.GamepadManager.GamepadNavigation.GiveBack(Owner);
        HasFocus = false;
        _showDelay?.Stop();
        _showDelay = null;
        SetShown(false);
    }

    public virtual bool RectangleContainsScreenPoint(Vector2 point) => Rect.Contains(point);

    public virtual void Dispose()
    {
        StopAll();
        EndListening();
    }

    protected virtual void OnInit()
    {
    }

    /// <summary>A model of a class that the view doesn't show changes nothing.</summary>
    protected abstract void OnBuildTooltip(ITooltipModel model, bool dontCapsHeader);

    protected virtual void AdjustPosition(Vector3 position, Area targetRect, bool fixedHorizontal)
    {
        var root = Rect.ParentRect!;
        var (min, max) = (root.ToLocal(Stage.Screen.SafeArea.Min), root.ToLocal(Stage.Screen.SafeArea.Max));
        var (target, size) = (root.ToLocal(new Vector2(position.X, position.Y)), Rect.Size);

        var top = max.Y - size.Y - ScreenGap;
        var wanted = target.Y + targetRect.Max.Y + TargetGap;
        var (x, y) = (target.X + targetRect.Center.X, wanted < min.Y + ScreenGap ? min.Y + ScreenGap : Math.Min(wanted, top));
        if (!fixedHorizontal)
        {
            if (y == top)
                x += (target.X > (min.X + max.X) / 2 ? -1 : 1) * ((targetRect.Size.X + size.X) / 2 + TargetGap);
            if (x - size.X / 2 < min.X)
                x = min.X + size.X / 2 + ScreenGap;
            if (x + size.X / 2 > max.X)
                x = max.X - size.X / 2 - ScreenGap;
        }

        Rect.LocalPosition = new Vector3(x, y, 0);
    }

    private void SetShown(bool isShown)
    {
        IsShown = isShown;
        _canvasGroup.Alpha = isShown ? 1 : 0;
        _canvasGroup.Interactable = _canvasGroup.BlocksInput = isShown && Interactable;
    }

    private IEnumerator ShowAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Show();
    }
}
