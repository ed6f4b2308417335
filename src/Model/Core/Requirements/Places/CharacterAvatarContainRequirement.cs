/*
 * Searches the characters of the location passed as the entity for one whose avatar id equals the
 * configured one.
 */
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The location has a character of an avatar, alive or dead.</summary>
[TypeKey<IRequirement>("character_avatar_contain")]
public sealed class CharacterAvatarContainRequirement(RawNode node) : Requirement(node)
{
    private readonly string _avatar = node.GetId<AvatarDescription>("avatar");

    /// <summary>
    /// The entity must be a LocationModel, or the cast throws. A location without characters gives
    /// false.
    /// </summary>
    public override bool Check(IEntity entity, World world)
    {
        var characters = ((LocationModel)entity).Characters;
        for (var i = 0; i < characters.GetCount(); i++)
        {
            if (characters.GetValue(i).AvatarId == _avatar)
                return true;
        }

        return false;
    }
}
