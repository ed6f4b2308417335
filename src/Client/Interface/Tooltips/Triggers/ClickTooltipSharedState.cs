using System.Numerics;

namespace Murvel.Client.Interface;

/// <summary>Knows whose tooltip is open, so that its control hears when another takes its place or a press beside it closes it.</summary>
internal sealed class ClickTooltipSharedState
{
    private AbstractTooltipBehavior? _active;

    public void Replace(AbstractTooltipBehavior? next)
    {
        _active?.DisableTooltip();
        _active = next;
    }

    public void HandleOutsideTouch(Vector2 point) => _active?.HandleOutsideTouch(point);
}
