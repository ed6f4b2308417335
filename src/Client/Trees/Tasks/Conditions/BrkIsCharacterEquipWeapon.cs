using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Conditions;

/// <summary>The character holds an item as its weapon, and one with the tag if a tag is named.</summary>
public sealed class BrkIsCharacterEquipWeapon : OwnerCondition
{
    public SharedString tag = new();

    protected override bool Holds(CharacterModel character) => WeaponRequirement.Check(character, tag.Text());
}
