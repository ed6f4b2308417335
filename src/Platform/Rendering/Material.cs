using Murvel.Platform.Textures;

namespace Murvel.Platform.Rendering;

/// <summary>A shader by name with the values that it draws with.</summary>
public sealed class Material(string shader) : PropertyTable
{
    public static readonly PropertyId ColorId = "_BaseColor";
    public static readonly PropertyId MapId = "_BaseMap";

    private static int _made;

    public string Name { get; set; } = shader;

    public string Shader { get; set; } = shader;

    public Blending Blending { get; set; }

    public bool DoubleSided { get; set; }

    /// <summary>Draws over everything that was drawn before.</summary>
    public bool IgnoresDepth { get; set; }

    /// <summary>Lower ones are drawn first; within a number the layer sorts.</summary>
    public int Queue { get; set; }

    public Color Color
    {
        get => Has(ColorId) ? GetColor(ColorId) : Color.White;
        set => Set(ColorId, value);
    }

    /// <summary>Tells materials apart when things are sorted.</summary>
    internal int Number { get; } = Interlocked.Increment(ref _made);

    public Texture? Map
    {
        get => GetTexture(MapId);
        set => Set(MapId, value);
    }

    public Material Copy()
    {
        var copy = new Material(Shader)
        {
            Name = Name, Blending = Blending, DoubleSided = DoubleSided, IgnoresDepth = IgnoresDepth, Queue = Queue,
        };
        copy.CopyFrom(this);
        return copy;
    }
}
