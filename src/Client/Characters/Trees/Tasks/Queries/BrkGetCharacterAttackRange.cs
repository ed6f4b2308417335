/*
 * Reads the range from the weapon the character has now; without an owner the base class fails and
 * nothing is written.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the range of a character's weapon.</summary>
public sealed class BrkGetCharacterAttackRange : OwnerAction
{
    public SharedFloat attackRange = new();

    protected override void Apply(CharacterModel character) => attackRange.Value = character.Weapon.AttackRange;
}
