using Murvel.Platform.Textures;

namespace Murvel.Platform.Rendering;

/// <summary>A shader by name with the values that it draws with.</summary>
public sealed class Material(string shader) : PropertyTable
{
    public static readonly PropertyId ColorId = "_BaseColor";
    public static readonly PropertyId MapId = "_BaseMap";

    private static int _made;

    public string Name { get; set; } = shader;

    /// <summary>A name that no shader has throws a <see cref="FormatException"/>, which the check of the content reports.</summary>
    public string Shader
    {
        get;
        set => field = Checked(value);
    } = Checked(shader);

    public Blending Blending { get; set; }

    public bool DoubleSided { get; set; }

    /// <summary>Draws over everything that was drawn before.</summary>
    public bool IgnoresDepth { get; set; }

    /// <summary>
    /// For transparent things that don't cover each other, such as cells on the ground: they needn't be sorted by distance.
    /// </summary>
    public bool IsUnordered { get; set; }

    /// <summary>Shows only where something else hides it.</summary>
    public bool OnlyWhereHidden { get; set; }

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

    /// <summary>Its shader reads the property, whether or not it was given a value.</summary>
    public bool Reads(PropertyId property) => Shaders.Reads(Shader, property);

    public Material Copy()
    {
        var copy = new Material(Shader)
        {
            Name = Name, Blending = Blending, DoubleSided = DoubleSided, IgnoresDepth = IgnoresDepth,
            OnlyWhereHidden = OnlyWhereHidden,
            IsUnordered = IsUnordered, Queue = Queue,
        };
        copy.CopyFrom(this);
        return copy;
    }

    private static string Checked(string shader)
    {
        Shaders.FamilyOf(shader);
        return shader;
    }
}
