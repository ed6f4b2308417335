/*
 * Comes from the character itself, not from its weapon as the attack range does; fails without an
 * owner.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores a character's defence range.</summary>
public sealed class BrkGetCharacterDefenceRange : OwnerAction
{
    public SharedFloat defenceRange = new();

    protected override void Apply(CharacterModel character) => defenceRange.Value = character.DefenceRange;
}
