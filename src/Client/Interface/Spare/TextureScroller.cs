/*
 * Turns the running time into a texture offset in each frame and writes it to the renderer's
 * Material, keeping the tiling in X and Y.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Scrolls a picture of a material, for all who share that.</summary>
public sealed class TextureScroller : Component
{
    [Authored] private Renderer _renderer;

    private PropertyId _placement;

    public string TextureField { get; set; } = "_BaseMap";

    /// <summary>Repeats a second.</summary>
    public Vector2 Direction { get; set; }

    /// <summary>
    /// Built once, so a later change of TextureField has no effect.
    /// </summary>
    protected override void OnCreate() => _placement = TextureField + "_ST";

    protected override void OnUpdate()
    {
        if (_renderer.Material is not { } material)
            return;
        var tiling = material.Has(_placement) ? material.GetVector(_placement) : Vector4.One;
        // The remainder keeps offsets below one repeat: at 12.5 seconds and 0.5 repeats, 6.25
        // becomes 0.25.
        material.Set(
            _placement, tiling with { Z = (float)(Stage.Time.Now * Direction.X % 1), W = (float)(Stage.Time.Now * Direction.Y % 1) });
    }
}
