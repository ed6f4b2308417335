using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>What a creature leaves when it dies.</summary>
public sealed class AvatarDropDescription
{
    public AvatarDropDescription(string avatarId, RawNode node, References references)
    {
        StackCollection = references.StackCollections.GetOptional(node, "stack_collection_id");
        if (StackCollection is not null)
        {
            DropPower = node.GetDouble("drop_power");
            DropPowerPerLevel = node.GetDouble("drop_power_per_mob_level");
        }

        ResourceObject = references.ResourceObjects.GetOptional(node, "resource_object_id");
        if (StackCollection is not null && ResourceObject is { InteractBehaviour: not { TakeLootInventory: true } })
        {
            throw new ApplicationException(
                $"References: avatar:'{avatarId}' can't use resource_object:'{ResourceObject.Id}' as drop for "
                + $"stack_collection:'{StackCollection.Id}', 'take_loot_inventory' is required.");
        }
    }

    public StackCollectionDescription? StackCollection { get; }

    /// <summary>How often the collection is rolled.</summary>
    public double DropPower { get; }

    public double DropPowerPerLevel { get; }

    /// <summary>The bags for the loot, or an object that is left in the creature's place.</summary>
    public ResourceObjectDescription? ResourceObject { get; }
}
