using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The door of a room of the spirit cave.</summary>
[TypeKey<GenNodeComponent>("spirit_cave_door")]
public sealed class SpiritCaveDoorGenItem(RawNode descrNode, GenNode node) : GenItem(descrNode, node)
{
    public int RoomIndex { get; } = descrNode.GetInt("room_index");
}
