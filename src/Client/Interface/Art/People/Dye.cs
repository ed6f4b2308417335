using System.Numerics;
using Murvel.Platform.Rendering;
using Vertex = Murvel.Platform.Meshes.Vertex;

namespace Murvel.Client.Interface;

/// <summary>
/// Marks the faces of a body part that take a character's skin or hair colour. They are painted in near-white, and the two alpha
/// values just below opaque tell which colour multiplies them.
/// </summary>
public static class Dye
{
    private const uint SkinAlpha = 254;
    private const uint HairAlpha = 253;

    public static readonly Color Skin = new(0.97f, 0.97f, 0.97f, SkinAlpha / 255f);
    public static readonly Color Hair = new(0.94f, 0.94f, 0.94f, HairAlpha / 255f);

    /// <summary>Skin with more blood in it: cheeks, lips and the nose.</summary>
    public static readonly Color Blush = Skin * new Color(1, 0.84f, 0.82f);

    /// <summary>How far skin that faces the ground does so for the light. With all of it, the shade below a mouth looks like stubble.</summary>
    private const float Underside = 0.3f;

    /// <summary>The colours of hair are stored at half their brightness; the window that offers them doubles it, too.</summary>
    private static readonly Color HairBrightness = new(2, 2, 2);

    /// <summary>No body part has this colour.</summary>
    public static readonly Color Undyed = new(1, 0, 1);

    /// <summary>Leaves the colour of one kind of faces to whoever tints the picture.</summary>
    public static void Separate(Span<Vertex> vertices, DyedPart part)
    {
        var wanted = part == DyedPart.Skin ? SkinAlpha : HairAlpha;
        foreach (ref var vertex in vertices)
        {
            var mark = vertex.Color >> 24;
            vertex.Color = (mark == wanted ? Color.FromPacked(vertex.Color).WithAlpha(1) : Undyed).Packed;
            if (mark == SkinAlpha)
                LightFromBelow(ref vertex);
        }
    }

    public static void Apply(Span<Vertex> vertices, Color skin, Color hair)
    {
        hair *= HairBrightness;
        foreach (ref var vertex in vertices)
        {
            if (vertex.Color >> 24 is (SkinAlpha or HairAlpha) and var mark)
            {
                vertex.Color = (Color.FromPacked(vertex.Color) * (mark == SkinAlpha ? skin : hair)).WithAlpha(1).Packed;
                if (mark == SkinAlpha)
                    LightFromBelow(ref vertex);
            }
        }
    }

    private static void LightFromBelow(ref Vertex vertex)
    {
        if (vertex.Normal.Y < 0)
            vertex.Normal = Vector3.Normalize(vertex.Normal * new Vector3(1, Underside, 1));
    }
}
