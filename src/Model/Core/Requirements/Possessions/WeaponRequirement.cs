using Murvel.Model.Characters;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The player or character holds a weapon; one with the tag, if a tag is named.</summary>
[TypeKey<IRequirement>("weapon")]
public sealed class WeaponRequirement(RawNode node) : Requirement(node)
{
    private readonly string _tag = node.GetString("tag");

    public static bool Check(CharacterModel character, string tag) =>
        character.Weapon.Stack is { } stack && (tag.Length == 0 || stack.GetDescription().Tags.Contains(tag));

    public override bool Check(IEntity entity, World world) =>
        Check(entity is Player player ? player.Character : (CharacterModel)entity, _tag);
}
