/*
 * Takes what others set on it, the shadow switch, opacity, colour and clouds, and hands it over in
 * OnLateUpdate: part to the sun light, the rest to the global shader values. Init makes the
 * component the current one of the presentation scope, and Dispose gives that place up. While
 * another instance holds the place, the update leaves light and shaders alone.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;

namespace Murvel.Client.Interface;

/// <summary>The shadows of a location: whether the sun casts any, how dark they are, and those of the clouds.</summary>
public sealed class ShadowsSystem : Component
{
    [Authored] private SunLight _sunLight;

    /// <summary>
    /// What the location permits; kept apart from ShadowsEnabled so that switching shadows off and
    /// on again can't turn them on where the location has none.
    /// </summary>
    private bool _enabledFromLightSettings;
    private Vector2 _cloudShadowPos;

    public static ShadowsSystem? Instance => PresentationScope.Current.Shadows;

    public bool ShadowsEnabled { get; private set; }

    public Texture? CloudShadowTexture { get; set; }

    public float CloudShadowIntensity { get; set; }

    /// <summary>Repeats in a metre.</summary>
    public Vector2 CloudShadowTiling { get; set; } = new(0.008f);

    /// <summary>Repeats in a second.</summary>
    public Vector2 CloudShadowScrollSpeed { get; set; }

    public float ShadowOpacity { get; set; } = 0.7f;

    /// <summary>The part of the sun's light that a shadow keeps.</summary>
    public Color ShadowColor { get; set; } = Color.Black;

    public void Init()
    {
        // The update doesn't set the texture, so CloudShadowTexture has to be assigned before
        // Init.
        Stage.Rendering.Globals.Set(ShaderProperties.CloudShadowsTextureId, CloudShadowTexture);
        if (Instance is not null)
            Stage.Log.Error("Instance != null", this);
        PresentationScope.Current.Shadows = this;
    }

    /// <summary>Whether the location has shadows at all.</summary>
    public void SetShadowsEnabledFromLightSettings(bool enable) => ShadowsEnabled = _enabledFromLightSettings = enable;

    public void SetShadowsEnabled(bool enable) => ShadowsEnabled = enable && _enabledFromLightSettings;

    public void Dispose()
    {
        if (Instance != this)
            Stage.Log.Error("Instance != this", this);
        PresentationScope.Current.Shadows = null;
        Stage.Rendering.Globals.Remove(ShaderProperties.CloudShadowsTextureId);
        Stage.Rendering.Globals.Remove(ShaderProperties.CloudShadowIntensityId);
    }

    protected override void OnLateUpdate()
    {
        if (Instance != this)
            return;
        (_sunLight.CastsShadows, _sunLight.ShadowStrength) = (ShadowsEnabled && ShadowOpacity > 0, ShadowOpacity);
        var moved = _cloudShadowPos + CloudShadowScrollSpeed * Stage.Time.Delta;
        // Keeps the fraction alone, so the offset stays small and precise however long it scrolls:
        // 0.95 + 0.1 becomes 0.05. Floor also suits negative speeds: -0.1 becomes 0.9.
        _cloudShadowPos = new Vector2(moved.X - MathF.Floor(moved.X), moved.Y - MathF.Floor(moved.Y));
        var globals = Stage.Rendering.Globals;
        globals.Set(ShaderProperties.ShadowsColorId, ShadowColor);
        globals.Set(ShaderProperties.CloudShadowsTextureStId, new Vector4(CloudShadowTiling, _cloudShadowPos.X, _cloudShadowPos.Y));
        globals.Set(ShaderProperties.CloudShadowIntensityId, CloudShadowIntensity);
    }
}
