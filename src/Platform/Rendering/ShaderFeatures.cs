using Murvel.Platform.Templates;

namespace Murvel.Platform.Rendering;

/// <summary>
/// Parts of the mesh shaders that are compiled in only for what needs them, each as a macro of its name in capitals. A processor
/// that draws pays even for the branches that it doesn't take.
/// </summary>
[Flags]
public enum ShaderFeatures
{
    None = 0,

    /// <summary>Some pixels may be left out, which costs the card its early test of what is hidden.</summary>
    Cuts = 1,

    /// <summary>Outline, blinking and highlights.</summary>
    Marks = 2,

    /// <summary>Plants: wind, bending around walkers, the sway of a chopped tree.</summary>
    Sways = 4,

    /// <summary>The shadows of sun, clouds and treetops.</summary>
    Shadows = 8,

    /// <summary>Light and fog are worked out for the corners only: for matt, opaque things on the lowest level.</summary>
    Plain = 16,
}

/// <summary>One compiled form of a shader.</summary>
[Authored]
public sealed class ShaderVariant
{
    public string Shader
    {
        get;
        set
        {
            Shaders.FamilyOf(value);
            field = value;
        }
    } = "lit";

    public VertexKind Vertices { get; set; }

    public ShaderFeatures Features { get; set; }
}
