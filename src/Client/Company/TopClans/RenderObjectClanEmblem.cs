/*
 * Dresses three sprite layers in the sprites and colours of one clan's look, and gives the bounds
 * of a background frame by which the camera's view is sized.
 */
using Murvel.Client.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;

namespace Murvel.Client.Company;

/// <summary>The flag that <see cref="SpriteRenderController"/> takes pictures of.</summary>
public sealed class RenderObjectClanEmblem : ControllerBase
{
    [Authored] private SpriteRenderer _frontEmblemRenderer;
    [Authored] private SpriteRenderer _backEmblemRenderer;
    [Authored] private SpriteRenderer _flagRenderer;

    /// <summary>Its edges are those of the picture.</summary>
    [Authored] private SpriteRenderer _backgroundFrame;

    public Bounds RenderBounds => _backgroundFrame.Bounds;

    public void SetupObject(ClanLook look)
    {
        Set(_flagRenderer, look.Flag, look.FlagColor);
        Set(_backEmblemRenderer, look.EmblemOutline, look.FlagColor);
        Set(_frontEmblemRenderer, look.Emblem, look.EmblemColor);
    }

    /// <summary>
    /// One object is dressed again for look after look, so a missing sprite name has to clear the
    /// renderer; otherwise the previous clan's part would stay in the picture.
    /// </summary>
    private void Set(SpriteRenderer renderer, string? sprite, Color color) =>
        (renderer.Sprite, renderer.Color) = (sprite is null ? null : Stage.Assets.GetSprite(sprite), color);
}
