/*
 * Walks the characters of the location that is passed as the entity and counts the living ones
 * with the avatar id from the data.
 */
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>How many characters of an avatar are alive in the location.</summary>
[TypeKey<IAmount>("location_alive_avatar_count")]
public sealed class LocationAliveAvatarCountAmount(RawNode node) : Amount(node)
{
    private readonly string _avatarId = node.GetId<AvatarDescription>("avatar");

    public override double Generate(IEntity entity, World world)
    {
        // The entity must be a LocationModel; another kind fails the cast.
        var (characters, count) = (((LocationModel)entity).Characters, 0);
        for (var i = 0; i < characters.GetCount(); i++)
        {
            // The pattern is false for null too, so such a slot isn't counted.
            if (characters.GetValue(i) is { IsDead: false } character && character.AvatarId == _avatarId)
                count++;
        }

        return count;
    }
}
