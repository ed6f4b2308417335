/*
 * Groups battle-pass tasks under string keys, empty in a fresh record.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class BattlepassTaskGroupData
{
    [JsonName("tasks")] public Dictionary<string, BattlepassTaskData> Tasks = [];
}
