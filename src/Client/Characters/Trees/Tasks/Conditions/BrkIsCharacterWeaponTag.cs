using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The character's weapon has the tag; an empty tag always holds.</summary>
public sealed class BrkIsCharacterWeaponTag : OwnerCondition
{
    public SharedString tag = new();

    protected override bool Holds(CharacterModel character) => tag.IsEmpty() || character.Weapon.Description.Tags.Contains(tag.Text());
}
