using Murvel.Client.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A click opens the tooltip; another one, or one elsewhere, closes it.</summary>
internal class ClickTooltipBehavior(TooltipTarget target, UiManager ui, bool skipDoubleClicks) : AbstractTooltipBehavior(target, ui)
{
    /// <summary>Seconds in which a press on the tooltip's own button still reaches it.</summary>
    private const float ButtonTime = 0.1f;

    private bool _wasOpen;

    // Asked at the press: the press itself closes the tooltip, as it lies beside it.
    public override void HandlePointerDown(PointerEvent pointer) => _wasOpen = Model is not null && Ui.TooltipsController.Shown is not null;

    public override void HandleOnClick(PointerEvent pointer)
    {
        if (_wasOpen || (skipDoubleClicks && pointer.IsDoubleClick))
            DisableTooltip();
        else
            ShowTooltip();
    }

    /// <summary>A press into the tooltip takes the selection as well; it must live to see the click.</summary>
    public override void HandleDeselect()
    {
        var touches = Target.Stage.Input.Touches;
        var isPressed = Ui.TooltipsController.Shown is { Interactable: true } view
            && touches.Count > 0 && view.RectangleContainsScreenPoint(touches[0].Position);
        if (Model is TooltipWithButtonModel)
            GameManager.Instance?.DeferredCall(ButtonTime, DisableTooltip);
        else if (Model is { HideOnDeselect: true })
        {
            if (!isPressed)
                DisableTooltip();
            return;
        }

        if (Model is not null)
            Deselect();
    }
}
