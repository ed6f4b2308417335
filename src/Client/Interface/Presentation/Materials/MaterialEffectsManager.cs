using Murvel.Client.Core;

namespace Murvel.Client.Interface;

/// <summary>Loads material effects, and has the clock by which they run.</summary>
/// <param name="now">Seconds.</param>
public sealed class MaterialEffectsManager(AssetManager assets, Func<double> now)
{
    private readonly Dictionary<string, CharacterMaterialEffectSO?> _loadedEffects = [];

    public double Now => now();

    /// <summary>Null if there is none; the load has logged that.</summary>
    public CharacterMaterialEffectSO? GetEffect(string id) =>
        _loadedEffects.TryGetValue(id, out var known) ? known : _loadedEffects[id] = LoadEffect(id);

    public void Release() => _loadedEffects.Clear();

    private CharacterMaterialEffectSO? LoadEffect(string id) => assets.Load<CharacterMaterialEffectSO>(id);
}
