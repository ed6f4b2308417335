using Murvel.Client.Presentation.Shading;
using Murvel.Platform.Textures;

namespace Murvel.Client.Presentation.Passes;

/// <summary>Gives all shaders the pattern along which things dissolve.</summary>
public sealed class GlobalTexturesFeature : Component
{
    [Authored] private Texture _noiseDissolveEffectMask;

    protected override void OnEnable() =>
        Stage.Rendering.Globals.Set(ShaderProperties.NoiseDissolveMaskTextureId, _noiseDissolveEffectMask);
}
