using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The altar of a room of the spirit cave.</summary>
public sealed class SpiritCaveAltarGenItem(RawNode descrNode, GenNode node) : GenItem(descrNode, node)
{
    public int RoomIndex { get; } = descrNode.GetInt("room_index");

    /// <summary>The points of interest at which the room's enemies appear.</summary>
    public string PointGroupId { get; } = descrNode.GetString("point_group_id");
}
