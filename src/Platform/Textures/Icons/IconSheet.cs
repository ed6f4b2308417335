namespace Murvel.Platform.Textures.Icons;

/// <summary>Gathers icons on common textures, so that a window full of them is drawn in few steps.</summary>
internal sealed class IconSheet
{
    private const int Side = 1024;

    /// <summary>Keeps neighbours out of the smaller copies of a texture.</summary>
    private const int Gap = 8;

    private Texture? _texture;
    private int _x;
    private int _y;

    public Sprite Add(Drawing drawing, int size)
    {
        if (_x + size > Side)
            (_x, _y) = (0, _y + size + Gap);
        if (_texture is null || _y + size > Side)
            (_texture, _x, _y) = (new Texture(Side, Side) { Mipmaps = true }, 0, 0);
        drawing.CopyTo(_texture, _x, _y);
        _texture.Changed(_y, size);
        var sprite = new Sprite(_texture, _x, _y, size, size);
        _x += size + Gap;
        return sprite;
    }
}
