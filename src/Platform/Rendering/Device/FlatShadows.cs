using System.Numerics;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Rendering;

/// <summary>Where there is no shadow map, solid things are drawn once more, laid flat on the terrain and dark.</summary>
internal sealed class FlatShadows
{
    public const string Shader = "flat_shadow";

    /// <summary>Metres; what is lower casts none.</summary>
    private const float LeastHeight = 0.45f;

    /// <summary>The share of the sun's light by which they darken.</summary>
    private const float Darkness = 0.4f;

    private static readonly PropertyId HeightMap = "_HeightMap";
    private static readonly PropertyId Opacity = "_FlatShadowOpacity";

    private readonly Material _material = new(Shader) { Blending = Blending.Alpha, IsUnordered = true, Queue = -20 };

    // The height map has steps, and the terrain bends between the corners of a shadow.
    public FlatShadows() => _material.Set("_DepthPull", 0.18f);

    public void Fill(RenderWorld world, Camera camera, RenderQueue queue)
    {
        if (!camera.SeesShadows || FeatureChoice.UsesShadows(world.Globals) || world.Globals.GetTexture(HeightMap) is null
            || world.Sun is not { CastsShadows: true } sun)
            return;
        if (camera.Clear == CameraClear.Nothing)
            OpenGl.ClearStencil();
        _material.Set(Opacity, Darkness * sun.ShadowStrength * Math.Min(1, sun.Intensity));
        var (ray, renderers) = (sun.Transform.Forward, world.Renderers);
        var reach = ray with { Y = 0 } / Math.Max(-ray.Y, 0.4f);
        for (var i = 0; i < renderers.Count; i++)
        {
            var renderer = renderers[i];
            if (renderer.Shadows is ShadowMode.Off or ShadowMode.Hidden || (1 << renderer.Owner.Layer & camera.Mask) == 0)
                continue;
            var box = renderer.Bounds;
            var tip = reach * box.Size.Y;
            if (box.Size.Y >= LeastHeight
                && queue.View.Touches(new Bounds(box.Min + Vector3.Min(tip, default), box.Max + Vector3.Max(tip, default)))
                && renderer.Material is { Blending: Blending.Opaque, Shader: not "terrain" })
                queue.Add(renderer, _material);
        }
    }
}
