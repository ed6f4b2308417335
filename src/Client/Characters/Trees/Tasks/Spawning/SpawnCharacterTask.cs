/*
 * Adds a level and a result to SpawnTask and prepares the settings that derived tasks complete in
 * their Spawn.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Creates a character; below level 1 it gets its own.</summary>
public abstract class SpawnCharacterTask : SpawnTask
{
    public SharedInt mobLevel = new();
    public SharedBrkCharacterModelVariable storeResult = new();

    /// <summary>
    /// Call this from Spawn, when rotation is final. Level 5 stays 5, while 0 and -3 become -1.
    /// </summary>
    protected CharacterSettingsProvider NewSettings() => new()
    {
        World = Context.World,
        Location = Context.Location,
        Position = position.Value,
        Rotation = rotation.Value,
        InitialPositionEnabled = true,
        RandomizeFluctsByPetRandom = true,
        InitialLevel = mobLevel.Value >= 1 ? mobLevel.Value : -1,
    };
}
