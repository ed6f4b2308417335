using System.Numerics;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Decides when a target's tooltip opens and closes.</summary>
/// <param name="isSub">It opens above the tooltip in which the target lies.</param>
internal abstract class AbstractTooltipBehavior(TooltipTarget target, UiManager ui, bool isSub = false)
{
    /// <summary>The objects that were switched for the tooltip, with what they were before.</summary>
    private readonly List<(SceneObject Part, bool WasActive)> _state = [];

    public bool IsOpen => Model is not null;

    protected TooltipTarget Target => target;

    protected UiManager Ui => ui;

    /// <summary>None while its tooltip is closed.</summary>
    protected ITooltipModel? Model { get; private set; }

    public virtual void HandlePointerDown(PointerEvent pointer)
    {
    }

    public virtual void HandlePointerUp()
    {
    }

    public virtual void HandleOnClick(PointerEvent pointer)
    {
    }

    public virtual void HandleDeselect()
    {
    }

    public void HandleDisable() => DisableTooltip();

    /// <param name="delay">Seconds until it appears.</param>
    public void ShowTooltip(float delay = 0)
    {
        if (target.GetModel() is not { } model)
            return;
        DisableTooltip();
        if (!isSub)
            ui.OpenTooltip.Replace(this);
        Model = model;
        Switch(target.HideWhenTooltipObjects, false);
        Switch(target.ShowWhenTooltipObjects, true);
        ui.TooltipsController.Show(
            target.TargetPosition, ((Rect)target.Transform).Area, model, target.DoNotCapsHeader, delay, target.FixedHorizontal, isSub);
        target.Get<ITooltipShowHandler>()?.OnTooltipShown();
    }

    /// <returns>False when there is nothing for a mouse that only rests.</returns>
    public bool ShowToRestingMouse()
    {
        if (target.GetModel() is not { } model || !ui.TooltipsController.SuitsRestingMouse(model))
            return false;
        ShowTooltip();
        ui.TooltipsController.LetClicksThrough(isSub);
        return true;
    }

    public void DisableTooltip()
    {
        if (Model is null)
            return;
        Model = null;
        ui.TooltipsController.Hide(isSub);
        foreach (var (part, wasActive) in _state)
            part.SetActive(wasActive);
        _state.Clear();
        target.Get<ITooltipHideHandler>()?.OnTooltipHidden();
    }

    /// <summary>A press on the control itself is left to the click that follows it.</summary>
    public void HandleOutsideTouch(Vector2 point)
    {
        if (!target.Alive() || !((Rect)target.Transform).Contains(point))
            DisableTooltip();
    }

    /// <summary>The tooltip stays, but its control no longer looks as if it were asked.</summary>
    protected void Deselect() => target.ShowWhenTooltipObjects.ForEach(static part => part.SetActive(false));

    private void Switch(List<SceneObject> parts, bool active)
    {
        foreach (var part in parts)
        {
            _state.Add((part, part.ActiveSelf));
            part.SetActive(active);
        }
    }
}
