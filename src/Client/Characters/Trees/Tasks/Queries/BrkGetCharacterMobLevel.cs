/*
 * Writes the level as it is now; without an owner, mobLevel keeps what it held.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores a character's level.</summary>
public sealed class BrkGetCharacterMobLevel : OwnerAction
{
    public SharedInt mobLevel = new();

    protected override void Apply(CharacterModel character) => mobLevel.Value = character.Level;
}
