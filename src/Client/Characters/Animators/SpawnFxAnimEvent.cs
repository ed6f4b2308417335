using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Beside an animator: lets its clips fire effects by the names of the spawners' objects.</summary>
public sealed class SpawnFxAnimEvent : Component
{
    [Authored] private FxSpawner[] _spawners = [];

    public void SpawnFx(string spawnerName)
    {
        foreach (var spawner in _spawners)
        {
            if (spawner.Owner.Name == spawnerName)
                spawner.Spawn();
        }
    }
}
