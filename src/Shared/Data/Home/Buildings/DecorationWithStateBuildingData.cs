/*
 * Saves a decoration's current state as a number on top of BuildingData, starting at 0.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("decoration_with_state")]
public sealed class DecorationWithStateBuildingData : BuildingData
{
    [JsonName("state")] public int State;
}
