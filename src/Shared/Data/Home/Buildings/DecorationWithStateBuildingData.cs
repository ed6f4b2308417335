using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class DecorationWithStateBuildingData : BuildingData
{
    [JsonName("state")] public int State;
}
