using Murvel.Platform.Textures;

namespace Murvel.Platform.Rendering;

/// <summary>A texture that exists on the graphics card only.</summary>
internal sealed class CardTexture(uint id, int width, int height) : Texture([], width, height)
{
    public uint Id => id;
}
