/*
 * Wraps a list of levels so that it can be a dictionary value.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class BattlepassLevelListData
{
    [JsonName("levels")] public List<int> Levels = [];
}
