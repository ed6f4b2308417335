using System.Numerics;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Ui;

/// <summary>A letter or an inline sprite in a laid-out text.</summary>
internal struct TextItem
{
    public char Character;

    /// <summary>Its index in the text as it was set, tags included.</summary>
    public int Source;

    public Glyph Glyph;
    public Sprite? Sprite;
    public float Size;
    public float Advance;
    public bool IsSlanted;

    /// <summary>Of a colour tag; 0 for the text's own.</summary>
    public uint Color;

    /// <summary>Number of the link it belongs to, 0 for none.</summary>
    public int Link;

    /// <summary>Its origin on the baseline, right and up from the text's upper left corner.</summary>
    public Vector2 Position;
}
