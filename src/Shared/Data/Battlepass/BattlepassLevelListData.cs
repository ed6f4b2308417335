/*
 * Wraps a list of level numbers that starts empty.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Battlepass;

public sealed class BattlepassLevelListData
{
    [JsonName("levels")] public List<int> Levels = [];
}
