/*
 * Keeps two lists of equal length with one entry per material slot: what the renderer owns, and
 * what it shows. A change of renderer, own material or effect ends in Rebuild, which fills the
 * second list from the first and hands it to the renderer. ApplyMiscParams writes strength and
 * height to the shown materials without a rebuild. Effects work on pooled copies, so that the
 * renderer's own materials and the effect's stay as they are.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <summary>Swaps the materials of one renderer for copies of an effect's, which keep the renderer's own colours and pictures.</summary>
public sealed class OneRendererMaterialController
{
    private const string TransparentGhostError =
        "We don't support activating the ghost effect for materials anymore. If you see the error, please contact technical artists.";

    /// <summary>
    /// Keyed by slot too, since two slots under the same effect may need different colours.
    /// </summary>
    private readonly Dictionary<(Material Source, int Slot), Material> _materialsPool = [];

    private Renderer? _renderer;
    private Material?[] _originalMaterials = [];
    private Material?[] _finalMaterials = [];
    private CharacterMaterialEffectSO? _effect;
    private float _effectAlpha;
    private float? _effectPosY;
    private bool _ghost;
    private bool _transparentGhost;

    public void SetRenderer(Renderer? renderer)
    {
        // The old renderer gets its own materials back before they are forgotten. Emptying the
        // lists then makes CacheOriginalMaterials take whatever the new renderer has for its own,
        // and its Rebuild puts a running effect on top.
        if (_effect is not null && _renderer.Alive())
            _renderer.Materials = _originalMaterials;
        (_renderer, _originalMaterials, _finalMaterials) = (renderer, [], []);
        CacheOriginalMaterials();
    }

    /// <summary>Takes what the renderer has now for its own; a slot that still shows the effect keeps what it had.</summary>
    public void CacheOriginalMaterials()
    {
        // With own A, B and shown A2, B2, a C put into the second slot from outside gives own A,
        // C. Taking A2 for its own would leave the effect's look behind when the effect ends.
        var shown = _renderer?.Materials ?? [];
        _originalMaterials = [.. shown.Select((material, slot) =>
            slot < _finalMaterials.Length && material == _finalMaterials[slot] ? _originalMaterials[slot] : material)];
        _finalMaterials = new Material?[_originalMaterials.Length];
        Rebuild();
    }

    public void ChangeOriginalMaterial(Material material)
    {
        Array.Fill(_originalMaterials, material);
        Rebuild();
    }

    /// <param name="effect">Null removes it.</param>
    public void SetMaterialEffect(CharacterMaterialEffectSO? effect)
    {
        if (effect == _effect)
            return;
        _effect = effect;
        Rebuild();
    }

    /// <param name="posY">The height of the feet, for effects that want it.</param>
    public void ChangeMaterialEffectMiscParams(float alpha, float? posY)
    {
        (_effectAlpha, _effectPosY) = (alpha, posY);
        ApplyMiscParams();
    }

    /// <summary>Shows from the next change of materials on.</summary>
    public void MakeGhost(bool ghost, bool transparent)
    {
        if (ghost == _ghost && (!ghost || transparent == _transparentGhost))
            return;
        (_ghost, _transparentGhost) = (ghost, transparent);
        ReportTransparentGhost();
    }

    public void Dispose()
    {
        // Comes first, as it takes the effect's copies off the renderer before the pool lets go of
        // them.
        SetMaterialEffect(null);
        _materialsPool.Clear();
    }

    private void Rebuild()
    {
        for (var slot = 0; slot < _originalMaterials.Length; slot++)
        {
            var own = _originalMaterials[slot];
            // An effect covers empty slots too; a ghost without an effect leaves them empty.
            _finalMaterials[slot] = _effect is not null ? Dress(CopyOf(_effect.GetEffectMaterial(_ghost), slot), own)
                : _ghost && own is not null ? CopyOf(own, slot)
                : own;
        }
        if (_renderer.Alive())
            _renderer.Materials = _finalMaterials;
        ReportTransparentGhost();
        // Copies from the pool still hold the strength of their last use.
        ApplyMiscParams();
    }

    private Material CopyOf(Material source, int slot) =>
        _materialsPool.TryGetValue((source, slot), out var copy) ? copy : _materialsPool[(source, slot)] = source.Copy();

    private static Material Dress(Material copy, Material? own)
    {
        if (own is null)
            return copy;
        (copy.Map, copy.Color, copy.DoubleSided) = (own.Map, own.Color, own.DoubleSided);
        copy.Set(ShaderProperties.EmissionColorId, own.GetColor(ShaderProperties.EmissionColorId));
        copy.Set(ShaderProperties.ShininessId, own.GetFloat(ShaderProperties.ShininessId));
        // Set either way, because a pooled copy may have the keyword on from an earlier dressing.
        copy.SetKeyword(
            ShaderProperties.EMISSION_KEY,
            own.HasKeyword(ShaderProperties.EMISSION_KEY) || own.Shader == ShaderProperties.MurOpaqueLitShader);
        return copy;
    }

    private void ApplyMiscParams()
    {
        // Without an effect the list can hold the renderer's own materials, which mustn't be
        // changed here.
        if (_effect is null)
            return;
        foreach (var material in _finalMaterials)
        {
            material?.Set(ShaderProperties.FadeId, _effectAlpha);
            if (_effectPosY is { } height)
                material?.Set(ShaderProperties.PosWSYId, height);
        }
    }

    private void ReportTransparentGhost()
    {
        for (var slot = 0; _ghost && _transparentGhost && slot < _originalMaterials.Length; slot++)
            _renderer?.Stage.Log.Error(TransparentGhostError, _renderer);
    }
}
