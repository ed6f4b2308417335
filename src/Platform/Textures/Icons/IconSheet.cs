namespace Murvel.Platform.Textures;

/// <summary>Gathers icons on common textures, so that a window full of them is drawn in few steps.</summary>
internal sealed class IconSheet
{
    /// <summary>Four icons with their gaps. Each new icon makes the smaller copies of the whole sheet anew, and the last sheet is half empty.</summary>
    private const int Side = 4 * (128 + Gap);

    /// <summary>Keeps neighbours out of the smaller copies of a texture.</summary>
    private const int Gap = 8;

    private Texture? _texture;
    private int _x;
    private int _y;

    /// <param name="paint">Runs on another core, and is given the lower left corner of its square.</param>
    public Sprite Add(int size, Action<Texture, int, int> paint)
    {
        if (_x + size > Side)
            (_x, _y) = (0, _y + size + Gap);
        if (_texture is null || _y + size > Side)
        {
            _texture?.IsFinal = true;
            (_texture, _x, _y) = (new Texture(Side, Side) { Mipmaps = true, MayBeHalved = true }, 0, 0);
        }

        var (left, bottom) = (_x, _y);
        _texture.PaintInBackground(sheet => paint(sheet, left, bottom));
        _texture.Changed(_y, size);
        var sprite = new Sprite(_texture, _x, _y, size, size);
        _x += size + Gap;
        return sprite;
    }
}
