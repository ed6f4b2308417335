using System.Numerics;
using Murvel.Platform.Mathematics;
using Raylib_cs;

namespace Murvel.Platform.Rendering;

/// <summary>What the sun reaches within a square around the point that a camera looks at.</summary>
internal sealed class ShadowMap
{
    /// <summary>Texels along a side; fewer where the processor has to draw them.</summary>
    private static readonly int Size = GraphicsDevice.HasCard ? 2048 : 1024;

    private readonly uint _framebuffer;

    public ShadowMap()
    {
        Rlgl.ActiveTextureSlot(0);
        Depth = new CardTexture(Rlgl.LoadTextureDepth(Size, Size, false), Size, Size);
        _framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(_framebuffer, Depth.Id, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
    }

    /// <summary>How far from the sun the nearest thing is, 0 to 1.</summary>
    public CardTexture Depth { get; }

    public Matrix WorldToClip { get; private set; }

    /// <summary>World to the map, 0 to 1 on each axis.</summary>
    public Matrix WorldToMap => Matrix.Move(new Vector3(0.5f)) * Matrix.Scale(new Vector3(0.5f)) * WorldToClip;

    /// <summary>The size of a texel on the map and in metres.</summary>
    public Vector4 Texel { get; private set; }

    /// <summary>Places the map for a camera and clears it; what follows is drawn into it.</summary>
    public void Begin(Camera camera, SunLight sun)
    {
        var reach = camera.ShadowReach;
        var center = camera.ViewportToWorld(0.5f, 0.5f, reach.Focus);
        var radius = Vector3.Distance(center, camera.ViewportToWorld(1, 1, reach.Focus)) * reach.Scale;
        Texel = new Vector4(1f / Size, 2 * radius / Size, 0, 0);
        var light = sun.Transform;
        var place = Matrix.Place(Settled(center, light), light.Rotation, Vector3.One);
        var view = Matrix.Scale(new Vector3(1, 1, -1)) * place.Inverse();
        WorldToClip = Projections.Orthographic(radius, radius, -reach.Before, reach.After) * view;

        Rlgl.EnableFramebuffer(_framebuffer);
        Rlgl.Viewport(0, 0, Size, Size);
        Rlgl.EnableDepthMask();
        Rlgl.ClearScreenBuffers();
    }

    // The map moves by whole texels only, so that the edges of the shadows don't crawl when the camera moves.
    private Vector3 Settled(Vector3 center, Objects.Transform light)
    {
        var local = Vector3.Transform(center, Quaternion.Inverse(light.Rotation));
        local.X = MathF.Floor(local.X / Texel.Y) * Texel.Y;
        local.Y = MathF.Floor(local.Y / Texel.Y) * Texel.Y;
        return Vector3.Transform(local, light.Rotation);
    }
}
