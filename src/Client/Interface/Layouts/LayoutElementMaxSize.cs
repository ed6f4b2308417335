using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Caps the size that its object asks of the layout above. A negative cap is none.</summary>
public class LayoutElementMaxSize : Component, ILayoutElement
{
    public float MaxWidth { get; set; } = -1;

    public float MaxHeight { get; set; } = -1;

    int ILayoutElement.LayoutPriority => 2;

    LayoutSize ILayoutElement.LayoutWidth => MaxWidth < 0 ? LayoutSize.None : new LayoutSize(-1, Math.Min(Wanted(0), MaxWidth));

    LayoutSize ILayoutElement.LayoutHeight
    {
        get
        {
            var height = Math.Min(Wanted(1), HeightCap);
            return height < 0 ? LayoutSize.None : new LayoutSize(height, height);
        }
    }

    protected virtual float HeightCap => MaxHeight;

    /// <summary>What the last of the object's other elements asks for.</summary>
    private float Wanted(int axis)
    {
        var wanted = 0f;
        foreach (var component in Owner.Components)
        {
            if (component is ILayoutElement element and not LayoutElementMaxSize && component.Enabled)
                wanted = (axis == 0 ? element.LayoutWidth : element.LayoutHeight).Preferred;
        }

        return wanted;
    }
}
