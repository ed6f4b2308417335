using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The tooltip is shown while the control is held.</summary>
internal sealed class HoldTooltipBehavior(TooltipTarget target, UiManager ui) : AbstractTooltipBehavior(target, ui)
{
    /// <summary>Seconds; a shorter press is a click.</summary>
    private const float Delay = 0.2f;

    public override void HandlePointerDown(PointerEvent pointer)
    {
        // A key that is held means the control, not its tooltip.
        if (pointer.Hit is not null)
            ShowTooltip(Delay);
    }

    public override void HandlePointerUp() => DisableTooltip();
}
