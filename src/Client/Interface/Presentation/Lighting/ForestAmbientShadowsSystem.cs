/*
 * Passes the settings of the shade to the shaders through the global property table, behind one
 * keyword. The properties only store values, so UpdateSettings has to be called after a change for
 * it to be seen. Init starts with the shade off, and Dispose turns it off again and takes the
 * textures out of the table.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;

namespace Murvel.Client.Interface;

/// <summary>The dappled shade of treetops that aren't drawn.</summary>
public sealed class ForestAmbientShadowsSystem : Component
{
    private static readonly PropertyId Keyword = "_FOREST_AMBIENT_SHADOWS";

    /// <summary>The light of the place has such shade.</summary>
    public bool ShadowsEnabled { get; set; }

    public Texture? Texture { get; set; }

    public float Intensity { get; set; } = 0.5f;

    /// <summary>Repeats in a metre.</summary>
    public Vector2 Tiling { get; set; } = new(0.08f);

    public Vector2 Offset { get; set; }

    public Texture? DistortionTexture { get; set; }

    public Vector2 DistortionTiling { get; set; } = new(0.05f);

    public float DistortionStrength { get; set; } = 0.05f;

    public float DistortionSpeed { get; set; } = 0.03f;

    private PropertyTable Globals => Stage.Rendering.Globals;

    /// <summary>
    /// The table is global, so the keyword is set to a known state before any settings arrive.
    /// </summary>
    public void Init() => Globals.SetKeyword(Keyword, false);

    public void UpdateSettings()
    {
        // The keyword is written in both cases, since it is what turns the shade off; the
        // remaining values are left as they were when it is off.
        Globals.SetKeyword(Keyword, ShadowsEnabled);
        if (!ShadowsEnabled)
            return;
        Globals.Set(ShaderProperties.ForestAmbientShadowTextureId, Texture);
        Globals.Set(ShaderProperties.ForestAmbientShadowsIntensityId, Intensity);
        // The pair is widened to four numbers with zeros behind it. A tiling of 0.08 repeats the
        // pattern every 12.5 metres.
        Globals.Set(ShaderProperties.ForestAmbientShadowsTiling, new Vector4(Tiling, 0, 0));
        Globals.Set(ShaderProperties.ForestAmbientShadowsOffset, new Vector4(Offset, 0, 0));
        Globals.Set(ShaderProperties.ForestAmbientShadowsDistortionTexture, DistortionTexture);
        Globals.Set(ShaderProperties.ForestAmbientShadowsDistortionTiling, new Vector4(DistortionTiling, 0, 0));
        Globals.Set(ShaderProperties.ForestAmbientShadowsDistortionStrength, DistortionStrength);
        Globals.Set(ShaderProperties.ForestAmbientShadowsDistortionSpeed, DistortionSpeed);
    }

    public void Dispose()
    {
        Globals.SetKeyword(Keyword, false);
        // Takes out the references to the textures, so that the global table doesn't hold on to
        // them; the plain numbers stay.
        Globals.Remove(ShaderProperties.ForestAmbientShadowTextureId);
        Globals.Remove(ShaderProperties.ForestAmbientShadowsDistortionTexture);
    }
}
