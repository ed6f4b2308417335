using System.Numerics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Textures;
using Raylib_cs;
using Mesh = Murvel.Platform.Meshes.Mesh;

namespace Murvel.Platform.Rendering;

/// <summary>Materials that cover a whole picture.</summary>
internal sealed class ScreenPass(GraphicsDevice device)
{
    private static readonly PropertyId Source = "_Source";
    private static readonly PropertyId SourceTexel = "_Source_TexelSize";
    private static readonly PropertyId SceneDepth = "_SceneDepth";
    private static readonly PropertyId Corners = "_Corners";
    private static readonly Material Occlusion = new("occlusion");
    private static readonly Material Halving = new("halve");
    private static readonly Material Glowing = new("glow");
    private static readonly Material Blurring = new("blur");
    private static readonly PropertyId BlurSize = "_BlurSize";
    private static readonly PropertyId Glow = "_Glow";

    /// <summary>How often the glow is blurred, ever more widely.</summary>
    private const int GlowBlurs = 4;

    // One triangle that reaches beyond the corners.
    private readonly Mesh _cover = new(
        [.. new Vector2[] { new(-1, -1), new(-1, 3), new(3, -1) }.Select(static at => new Vertex(new Vector3(at, 0), default, default, 0))],
        [0, 1, 2]);

    private readonly RenderTexture[] _pictures = [new(1, 1) { KeepsDepth = true }, new(1, 1)];
    private readonly RenderTexture _corners = new(1, 1, isMask: true);
    private readonly RenderTexture[] _glows = [new(1, 1), new(1, 1)];
    private readonly PropertyTable _source = new();

    /// <summary>Where a camera with passes draws first.</summary>
    public RenderTexture Picture(int width, int height)
    {
        _pictures[0].Resize(width, height);
        return _pictures[0];
    }

    /// <summary>Finds the corners and feet in that picture that get less light from the sky; the passes find them in "_Corners".</summary>
    public void FindCorners(PropertyTable frame, PropertyTable globals, int width, int height)
    {
        _corners.Resize((width + 1) / 2, (height + 1) / 2);
        _source.Set(SceneDepth, _pictures[0].Uploaded?.Depth);
        device.DrawInto(_corners, _corners.Width, _corners.Height);
        DrawOver(Occlusion, frame, globals, _source);
        _source.Set(Corners, _corners);
    }

    /// <summary>Spreads the light of what shines in that picture; the passes find it in "_Glow".</summary>
    public void SpreadGlow(PropertyTable frame, PropertyTable globals, int width, int height)
    {
        SetSource(_pictures[0], width, height);
        for (var i = 0; i <= GlowBlurs; i++)
        {
            var (from, into) = (_glows[(i + 1) % 2], _glows[i % 2]);
            into.Resize((width + 3) / 4, (height + 3) / 4);
            if (i > 0)
                SetSource(from, from.Width, from.Height);
            _source.Set(BlurSize, i + 0.5f);
            device.DrawInto(into, into.Width, into.Height);
            DrawOver(i == 0 ? Glowing : Blurring, frame, globals, _source);
        }
        _source.Set(Glow, _glows[GlowBlurs % 2]);
    }

    /// <summary>Works on that picture with one material after the other; the last one draws into the target.</summary>
    public void Run(List<Material> passes, RenderTexture? target, PropertyTable frame, PropertyTable globals, int width, int height)
    {
        for (var i = 0; i < passes.Count; i++)
        {
            var from = _pictures[i % 2];
            var into = _pictures[(i + 1) % 2];
            into.Resize(width, height);
            SetSource(from, width, height);
            device.DrawInto(i == passes.Count - 1 ? target : into, width, height);
            DrawOver(passes[i], frame, globals, _source);
        }
    }

    /// <summary>Draws a picture into one of half its size, each pixel of which is the mean of four.</summary>
    public void Halve(RenderTexture from, RenderTexture into, PropertyTable frame, PropertyTable globals)
    {
        _source.Set(Source, from);
        device.DrawInto(into, into.Width, into.Height);
        DrawOver(Halving, frame, globals, _source);
    }

    private void SetSource(RenderTexture picture, int width, int height)
    {
        _source.Set(Source, picture);
        _source.Set(SourceTexel, new Vector4(1f / width, 1f / height, width, height));
    }

    public void DrawOver(Material material, PropertyTable frame, PropertyTable globals, PropertyTable? source = null)
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        if (material.Blending == Blending.Opaque)
            Rlgl.DisableColorBlend();
        else
        {
            Rlgl.EnableColorBlend();
            SceneRenderer.SetBlending(material.Blending);
        }
        Draw(material, frame, globals, source);
        Rlgl.EnableDepthTest();
    }

    public void Draw(Material material, PropertyTable frame, PropertyTable globals, PropertyTable? source = null)
    {
        var program = device.Shaders.Get(material.Shader, VertexKind.Screen);
        program.Use(device, source, material, frame, globals);
        Cover();
    }

    /// <summary>Draws over the whole picture with the shader that is in use.</summary>
    public void Cover()
    {
        device.BufferOf(_cover).Draw(.., 3, 1);
        Rlgl.DisableVertexArray();
    }
}
