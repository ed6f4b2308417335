using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>How a loot object spills its contents.</summary>
public sealed class LootObjectDropDescription(RawNode node, References references)
{
    /// <summary>What holds the stacks on the ground.</summary>
    public ResourceObjectDescription? ResourceObject { get; } = references.ResourceObjects.GetByKeyIfContains(node, "resource_object_id");

    /// <summary>Metres in front of the object.</summary>
    public float FrontOffset { get; } = node.ContainsKey("resource_object_id") ? node.GetFloat("front_offset") : 0;

    public bool TakeToInventoryFirst { get; } = node.GetBool("take_to_inventory_first");

    /// <summary>What was taken is shown as if it had been gathered.</summary>
    public bool NotifyGatheringView { get; } = node.GetBool("notify_gathering_view");
}
