using Murvel.Shared.Factories;

namespace Murvel.Tools.Editing;

/// <summary>The door of a room of the spirit cave.</summary>
[TypeKey<GenNodeComponentDescrView>("spirit_cave_door")]
public sealed class SpiritCaveDoorGenItemDescrView : GenItemDescrView
{
    [DescrKey("room_index", Always = true)]
    public int RoomIndex { get; set; }
}
