/*
 * Puts a roll of chance before the plain Spawn and, if there are paths to choose from, draws one
 * at random. The overrides that don't go through Spawn() neither roll nor draw.
 */
using Murvel.Platform.Assets;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Fires by chance, one of several effects.</summary>
public sealed class FxSpawnerRandom : FxSpawner
{
    [Authored] private string[] _fxPaths = [];

    /// <summary>The chance, 0 to 1.</summary>
    [Authored] private float _weight = 1;

    /// <summary>Each call is a new roll.</summary>
    public bool CanSpawn() => _weight >= Stage.Random.Value;

    public override void Spawn()
    {
        if (!CanSpawn())
            return;
        // The drawn path is written to SpawnArgs because the base method reads it there; it stays
        // until the next draw, also for the calls with overrides.
        if (_fxPaths.Length > 0)
            SpawnArgs = SpawnArgs with { PrefabPath = _fxPaths[Stage.Random.Next(_fxPaths.Length)] };
        base.Spawn();
    }

    public override void ValidateAsset(AssetValidationContext context)
    {
        base.ValidateAsset(context);
        foreach (var path in _fxPaths)
            ValidatePath(path, context);
    }
}
