/*
 * Queues the gathering of a resource object through Enqueue, like the character's other actions.
 */
using Murvel.Model.Places;

namespace Murvel.Model.Characters;

/// <content>Gathering.</content>
public sealed partial class CharacterModel
{
    public GatheringAction HarvestAction(LocationModel location, ResourceObjectModel resource) =>
        Enqueue(new GatheringAction(this, location, resource, _world));
}
