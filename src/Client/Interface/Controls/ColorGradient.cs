using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>The colour of amounts from a count upwards.</summary>
[Authored]
public sealed class ColorGradient
{
    public int Count { get; set; }

    public Color Color { get; set; }
}
