using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <summary>A grading of the picture's colours, which counts by its weight.</summary>
public sealed class Volume : Component
{
    public float Weight { get; set; } = 1;

    public float Saturation { get; set; } = 1;

    public float Contrast { get; set; } = 1;

    /// <summary>How much darker the corners are, 0 to 1.</summary>
    public float Vignette { get; set; }

    /// <summary>How far what shines is seen to shine.</summary>
    public float Bloom { get; set; } = 0.7f;

    public Color Tint { get; set; } = Color.White;
}
