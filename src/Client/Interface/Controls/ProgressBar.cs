using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A bar with round ends that fills from the left.</summary>
public sealed class ProgressBar : ControllerBase
{
    [Authored] private Image _fill;

    /// <summary>0 to 1.</summary>
    [NotAuthored]
    public float Value
    {
        get => _fill.Rect.AnchorMax.X;
        set => _fill.Rect.AnchorMax = new Vector2(value > 0 ? Math.Min(value, 1) : 0, 1);
    }

    [NotAuthored]
    public Color Color
    {
        get => _fill.Color;
        set => _fill.Color = value;
    }
}
