using Murvel.Shared.Factories;

namespace Murvel.Tools.Editing;

/// <summary>The altar of a room of the spirit cave.</summary>
[TypeKey<GenNodeComponentDescrView>("spirit_cave_altar")]
public sealed class SpiritCaveAltarGenItemDescrView : GenItemDescrView
{
    [DescrKey("room_index", Always = true)]
    public int RoomIndex { get; set; }

    [DescrKey("point_group_id", Always = true)]
    public string PointGroupId { get; set; } = "";
}
