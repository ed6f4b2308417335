using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Moves the camera out and ahead of the character. Both distances are in metres.</summary>
[TypeKey<InventoryItemBehaviourDescription>("binoculars")]
public sealed class BinocularsInventoryItemBehaviourDescription(string id, RawNode node) : InventoryItemBehaviourDescription(id, node)
{
    public float CameraDistance { get; } = node.GetFloat("camera_distance", 60);
    public float UnitsFromCharacter { get; } = node.GetFloat("units_from_character", 15);
}
