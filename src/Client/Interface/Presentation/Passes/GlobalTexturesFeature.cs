/*
 * Writes its authored mask to the global shader values when it is enabled, so that materials
 * needn't be given the texture one by one.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;

namespace Murvel.Client.Interface;

/// <summary>Gives all shaders the pattern along which things dissolve.</summary>
public sealed class GlobalTexturesFeature : Component
{
    [Authored] private Texture _noiseDissolveEffectMask;

    protected override void OnEnable() =>
        Stage.Rendering.Globals.Set(ShaderProperties.NoiseDissolveMaskTextureId, _noiseDissolveEffectMask);
}
