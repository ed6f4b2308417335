using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The altar of a room of the spirit cave.</summary>
[TypeKey<GenNodeComponent>("spirit_cave_altar")]
public sealed class SpiritCaveAltarGenItem(RawNode descrNode, GenNode node) : GenItem(descrNode, node)
{
    public int RoomIndex { get; } = descrNode.GetInt("room_index");

    /// <summary>The points of interest at which the room's enemies appear.</summary>
    public string PointGroupId { get; } = descrNode.GetString("point_group_id");
}
