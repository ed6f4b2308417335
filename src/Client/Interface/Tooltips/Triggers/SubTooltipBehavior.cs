using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>For a control inside a tooltip: a click opens a second one above it.</summary>
internal sealed class SubTooltipBehavior(TooltipTarget target, UiManager ui) : AbstractTooltipBehavior(target, ui, isSub: true)
{
    public override void HandleOnClick(PointerEvent pointer) => ShowTooltip();

    public override void HandleDeselect() => DisableTooltip();
}
