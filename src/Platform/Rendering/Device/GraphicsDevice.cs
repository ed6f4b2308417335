using System.Collections.Concurrent;
using System.Numerics;
using Murvel.Platform.Mathematics;
using Raylib_cs;

namespace Murvel.Platform.Rendering;

/// <summary>The graphics card behind a window. What was put on it is freed when nobody holds it any more.</summary>
internal sealed class GraphicsDevice
{
    private readonly ConcurrentQueue<(Action<uint> Free, uint Id)> _toFree = new();

    public GraphicsDevice()
    {
        Shaders = new ShaderLibrary();
        White = new Textures.Texture(1, 1, [255, 255, 255, 255]);
    }

    /// <summary>Without one the processor draws, which is slow.</summary>
    public static bool HasCard { get; } = !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri");

    public ShaderLibrary Shaders { get; }

    public Textures.Texture White { get; }

    public bool IsClosed { get; private set; }

    /// <summary>Can be called from any thread; it happens before the next frame.</summary>
    public void FreeLater(Action<uint> free, uint id) => _toFree.Enqueue((free, id));

    public void FreeUnused()
    {
        while (_toFree.TryDequeue(out var unused))
            unused.Free(unused.Id);
    }

    /// <summary>The window takes with it whatever is left on the card.</summary>
    public void Close()
    {
        IsClosed = true;
        _toFree.Clear();
    }

    /// <summary>The number of a texture on the card, brought up to date.</summary>
    public uint IdOf(Textures.Texture texture)
    {
        if (texture is CardTexture card)
            return card.Id;
        if (texture.Uploaded is not { } buffer || buffer.Device != this)
            texture.Uploaded = buffer = new TextureBuffer(this);
        return buffer.Update(texture);
    }

    public MeshBuffer BufferOf(Meshes.Mesh mesh)
    {
        if (mesh.Uploaded is not { } buffer || buffer.Device != this)
            mesh.Uploaded = buffer = new MeshBuffer(this);
        buffer.Update(mesh);
        return buffer;
    }

    /// <summary>
    /// Lets a processor that draws begin on its other cores with what it was asked for so far, while this one prepares the rest. A card does so
    /// by itself.
    /// </summary>
    public static void StartDrawing()
    {
        if (!HasCard)
            OpenGl.Flush();
    }

    /// <summary>Only these pixels of the target change, clearing included; all again with null.</summary>
    public static void DrawWithin(Area? area)
    {
        if (area is not { } pixels)
        {
            Rlgl.DisableScissorTest();
            return;
        }
        var (min, max) = (Vector2.Round(pixels.Min), Vector2.Round(pixels.Max));
        Rlgl.EnableScissorTest();
        Rlgl.Scissor((int)min.X, (int)min.Y, (int)(max.X - min.X), (int)(max.Y - min.Y));
    }

    /// <summary>All that follows is drawn into the texture, or on the screen.</summary>
    public void DrawInto(Textures.RenderTexture? target, int width, int height)
    {
        if (target is null)
            Rlgl.DisableFramebuffer();
        else
        {
            IdOf(target);
            Rlgl.EnableFramebuffer(target.Uploaded!.Framebuffer);
        }
        Rlgl.Viewport(0, 0, width, height);
    }
}
