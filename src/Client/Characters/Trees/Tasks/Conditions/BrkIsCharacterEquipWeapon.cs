using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The character holds an item as its weapon, and one with the tag if a tag is named.</summary>
public sealed class BrkIsCharacterEquipWeapon : OwnerCondition
{
    public SharedString tag = new();

    protected override bool Holds(CharacterModel character) => WeaponRequirement.Check(character, tag.Text());
}
