namespace Murvel.Platform.Textures;

/// <summary>
/// A texture with depth that cameras and full-screen passes draw into. Without a window it stays black. A mask has no depth and keeps
/// the red of what is drawn, which shaders read as its alpha.
/// </summary>
public sealed class RenderTexture(int width, int height, bool isMask = false) : Texture([], width, height, isMask)
{
    /// <summary>Its depth can be read by shaders, once something was drawn into it.</summary>
    public bool KeepsDepth { get; init; }

    /// <summary>A camera draws into it with smooth edges, where those of the screen are smooth too.</summary>
    public bool IsSmooth { get; init; }

    /// <summary>What a smooth one is made from, of twice its size.</summary>
    internal RenderTexture? Fine { get; private set; }

    /// <summary>Gives it another size; what was drawn is lost.</summary>
    public void Resize(int width, int height)
    {
        if (width == Width && height == Height)
            return;
        Width = width;
        Height = height;
        Changed();
    }

    public override void Release()
    {
        base.Release();
        Fine?.Release();
        Fine = null;
    }

    internal RenderTexture MakeFine()
    {
        Fine ??= new RenderTexture(2 * Width, 2 * Height);
        Fine.Resize(2 * Width, 2 * Height);
        return Fine;
    }
}
