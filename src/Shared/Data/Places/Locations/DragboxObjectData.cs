using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>A box that the player can carry.</summary>
[RecordKind("dragbox")]
public sealed class DragboxObjectData : LocationObjectData
{
    [JsonName("position")] public Vector3Data Position;
    [JsonName("rotation")] public Vector3Data Rotation;
}
