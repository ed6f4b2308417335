/*
 * Turns the values of a material, or of the overrides laid over it, into feature flags, so that
 * the renderer can ask for a shader variant with no more work in it than those values need. Of
 * looks at one table at a time and SceneRenderer joins the results; CanBePlain then judges the
 * joined flags, so it has to be asked last. Nothing is kept between calls.
 */
namespace Murvel.Platform.Rendering;

/// <summary>Finds the smallest variant of a shader that shows all that its properties ask for.</summary>
internal static class FeatureChoice
{
    private static readonly PropertyId Cutoff = "_Cutoff";
    private static readonly PropertyId Dissolve = "_Dissolve";
    private static readonly PropertyId NoiseDissolve = "_NoiseDissolve";
    private static readonly PropertyId SeeThrough = "_SeeThrough";
    private static readonly PropertyId SeeThroughRadius = "_LeavesSeeThroughRadiusNearCamera";
    private static readonly PropertyId Outline = "_MUR_OUTLINE";
    private static readonly PropertyId Blinking = "_BRK_BLINKING";
    private static readonly PropertyId Shininess = "_Shininess";
    private static readonly PropertyId Sway = "_Sway";
    private static readonly PropertyId ShadowKeyword = "_BRK_USE_ENGINE_SHADOW";
    private static readonly PropertyId LowKeyword = "LOW";
    private static readonly PropertyId Emission = "_EMISSION";
    private static readonly PropertyId HueShift = "_HueShift";

    /// <summary>Whether its pixels can do without light of their own, given the other features that it needs.</summary>
    public static bool CanBePlain(Material material, PropertyTable? overrides, ShaderFeatures features, PropertyTable globals) =>
        (features & ~ShaderFeatures.Sways) == 0 && material.Blending == Blending.Opaque && globals.HasKeyword(LowKeyword)
        && Shaders.FamilyOf(material.Shader) switch
        {
            "terrain" => true,
            "lit" => IsMatt(material) && (overrides is null || IsMatt(overrides)),
            _ => false,
        };

    /// <summary>Low quality does without shadows by switching a keyword off.</summary>
    public static bool UsesShadows(PropertyTable globals) => globals.GetFloat(ShadowKeyword, fallback: 1) != 0;

    /// <summary>
    /// The caller joins the flags of material and overrides with OR, so overrides can add a feature
    /// but not take one away: a _Cutoff of 0 there leaves Cuts set if the material has 0.5.
    /// </summary>
    public static ShaderFeatures Of(PropertyTable? values, PropertyTable globals)
    {
        var features = ShaderFeatures.None;
        if (values is null)
            return features;
        // The see-through keyword counts only while the global radius is above 0, so one material
        // can need different variants at different times.
        if (values.GetFloat(Cutoff) > 0 || values.GetFloat(Dissolve) > 0 || values.GetFloat(NoiseDissolve) > 0
            || (values.HasKeyword(SeeThrough) && globals.GetFloat(SeeThroughRadius) > 0))
            features |= ShaderFeatures.Cuts;
        if (values.HasKeyword(Outline) || values.HasKeyword(Blinking) || values.GetFloat(Shininess) > 0)
            features |= ShaderFeatures.Marks;
        if (values.GetFloat(Sway) > 0)
            features |= ShaderFeatures.Sways;
        return features;
    }

    /// <summary>
    /// Asked of the material and the overrides separately, so a map, glow or hue shift in either
    /// rules the plain variant out.
    /// </summary>
    private static bool IsMatt(PropertyTable values) =>
        values.GetTexture(Material.MapId) is null && !values.HasKeyword(Emission) && values.GetFloat(HueShift) == 0;
}
