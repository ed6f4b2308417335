/*
 * Holds the settings of a tiled shade texture and its moving distortion, and copies them all at
 * once into a ForestAmbientShadowsSystem. SunLightSystem does this on each late update with the
 * light in force, so a changed value shows on the next frame.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;

namespace Murvel.Client.Places;

/// <summary>The dappled shade of treetops.</summary>
[Authored]
public sealed class ForestAmbientShadowsData
{
    public Texture? Texture { get; set; }

    /// <summary>0 for none.</summary>
    public float Intensity { get; set; }

    /// <summary>Repeats in a metre.</summary>
    public Vector2 Tiling { get; set; } = new(0.08f);

    public Vector2 Offset { get; set; }

    public Texture? DistortionTexture { get; set; }

    public Vector2 DistortionTiling { get; set; } = new(0.05f);

    public float DistortionStrength { get; set; } = 0.05f;

    public float DistortionSpeed { get; set; } = 0.03f;

    /// <summary>
    /// Intensity alone decides ShadowsEnabled: 0 or less turns it off, and 0.01 turns it on even
    /// with no Texture.
    /// </summary>
    public void ApplyTo(ForestAmbientShadowsSystem system)
    {
        (system.ShadowsEnabled, system.Texture, system.Intensity, system.Tiling, system.Offset) =
            (Intensity > 0, Texture, Intensity, Tiling, Offset);
        (system.DistortionTexture, system.DistortionTiling) = (DistortionTexture, DistortionTiling);
        (system.DistortionStrength, system.DistortionSpeed) = (DistortionStrength, DistortionSpeed);
        // Comes last, when all the values above are in place.
        system.UpdateSettings();
    }
}
