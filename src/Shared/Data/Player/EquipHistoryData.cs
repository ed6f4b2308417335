/*
 * Wraps the backpack's equip history, which starts as a new record, not null.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Player;

public sealed class EquipHistoryData
{
    [JsonName("backpack")] public EquipHistoryBackpackData Backpack = new();
}
