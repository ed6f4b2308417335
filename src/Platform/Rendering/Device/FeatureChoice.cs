namespace Murvel.Platform.Rendering.Device;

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

    /// <summary>Low quality does without shadows by switching a keyword off.</summary>
    public static bool UsesShadows(PropertyTable globals) => globals.GetFloat(ShadowKeyword, fallback: 1) != 0;

    public static ShaderFeatures Of(PropertyTable? values, PropertyTable globals)
    {
        var features = ShaderFeatures.None;
        if (values is null)
            return features;
        if (values.GetFloat(Cutoff) > 0 || values.GetFloat(Dissolve) > 0 || values.GetFloat(NoiseDissolve) > 0
            || (values.HasKeyword(SeeThrough) && globals.GetFloat(SeeThroughRadius) > 0))
            features |= ShaderFeatures.Cuts;
        if (values.HasKeyword(Outline) || values.HasKeyword(Blinking) || values.GetFloat(Shininess) > 0)
            features |= ShaderFeatures.Marks;
        if (values.GetFloat(Sway) > 0)
            features |= ShaderFeatures.Sways;
        return features;
    }
}
