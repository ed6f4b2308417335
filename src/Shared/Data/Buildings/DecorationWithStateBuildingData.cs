/*
 * Adds one whole-number state to BuildingData, 0 by default.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Buildings;

public sealed class DecorationWithStateBuildingData : BuildingData
{
    [JsonName("state")] public int State;
}
