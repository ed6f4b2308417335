using Murvel.Client.Core;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The tooltip opens at the press. A tap leaves it open, a longer press closes it at the release.</summary>
internal sealed class MixedTooltipBehavior(TooltipTarget target, UiManager ui) : ClickTooltipBehavior(target, ui, skipDoubleClicks: false)
{
    /// <summary>Seconds.</summary>
    private const double ClickThreshold = 0.2;

    private double _pointerDownTs;

    private static double Now => GameManager.Instance?.TsNow.Now ?? 0;

    public override void HandlePointerDown(PointerEvent pointer)
    {
        _pointerDownTs = Now;
        base.HandlePointerDown(pointer);
        if (pointer.Hit is not null)
            base.HandleOnClick(pointer);
    }

    public override void HandlePointerUp()
    {
        if (Now - _pointerDownTs > ClickThreshold)
            DisableTooltip();
    }

    public override void HandleOnClick(PointerEvent pointer)
    {
    }
}
