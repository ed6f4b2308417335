using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the range of a character's weapon, or of one of its attacks if that is named.</summary>
public sealed class BrkGetCharacterAttackRange : OwnerAction
{
    public SharedString attackId = new();
    public SharedFloat attackRange = new();

    protected override void Apply(CharacterModel character) => attackRange.Value =
        attackId.IsEmpty() ? character.Weapon.AttackRange : character.Weapon.GetAttackRange(Context.References.Attacks[attackId.Value].Weapon);
}
