using System.Numerics;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Ui;

/// <summary>Shows a whole texture, such as the picture of another camera.</summary>
public sealed class RawImage : Graphic
{
    private Texture? _texture;
    private Vector2 _uvMin;
    private Vector2 _uvMax = Vector2.One;

    public Texture? Texture
    {
        get => _texture;
        set
        {
            Change(ref _texture, value);
            if (value is null)
                ForgetMesh(); // It would keep the texture in memory until it is built anew.
        }
    }

    /// <summary>The part of the texture that is seen, from (0, 0) lower left to (1, 1).</summary>
    public Vector2 UvMin
    {
        get => _uvMin;
        set => Change(ref _uvMin, value);
    }

    public Vector2 UvMax
    {
        get => _uvMax;
        set => Change(ref _uvMax, value);
    }

    protected override void Build(UiMesh mesh)
    {
        if (_texture is null)
            return;
        mesh.Use(_texture);
        mesh.AddQuad(Rect.Area.Min, Rect.Area.Max, _uvMin, _uvMax, Color.Packed);
    }
}
