using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>A look that a character takes on for a while. These lie in <c>content/settings/material_effects</c>.</summary>
[Authored]
public sealed class CharacterMaterialEffectSO
{
    [Authored] private Material _regularEffectMaterial;
    [Authored] private Material? _ghostEffectMaterial;

    /// <summary>Seconds.</summary>
    public float FadeInTime { get; set; }

    public float FadeOutTime { get; set; }

    /// <summary>The strength over the effect's duration, in place of even fades.</summary>
    public Curve? Curve { get; set; }

    /// <summary>No other effect can take its place.</summary>
    public bool Continuous { get; set; }

    public bool TakeCharacterPosition => _regularEffectMaterial.Has(ShaderProperties.PosWSYId);

    public Material GetEffectMaterial(bool ghost) => (ghost ? _ghostEffectMaterial : null) ?? _regularEffectMaterial;
}
