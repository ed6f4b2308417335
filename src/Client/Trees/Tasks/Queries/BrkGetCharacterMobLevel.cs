/*
 * Copies the character's level into the shared variable when run; later level changes don't reach
 * it.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Queries;

/// <summary>Stores a character's level.</summary>
public sealed class BrkGetCharacterMobLevel : OwnerAction
{
    public SharedInt mobLevel = new();

    protected override void Apply(CharacterModel character) => mobLevel.Value = character.Level;
}
