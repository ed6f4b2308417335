namespace Murvel.Platform.Textures;

/// <summary>A texture with depth that cameras and full-screen passes draw into. Without a window it stays black.</summary>
public sealed class RenderTexture(int width, int height) : Texture([], width, height)
{
    /// <summary>Gives it another size; what was drawn is lost.</summary>
    public void Resize(int width, int height)
    {
        if (width == Width && height == Height)
            return;
        Width = width;
        Height = height;
        Changed();
    }
}
