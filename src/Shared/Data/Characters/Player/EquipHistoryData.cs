/*
 * Groups the equipment records of a player, at present the largest backpack, which exists from the
 * start with zeros.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class EquipHistoryData
{
    [JsonName("backpack")] public EquipHistoryBackpackData Backpack = new();
}
