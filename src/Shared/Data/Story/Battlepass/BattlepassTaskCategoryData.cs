/*
 * Reroll state of one task category within a cyclic battle pass.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class BattlepassTaskCategoryData
{
    [JsonName("rerolled_tasks")] public List<string> RerolledTasks = [];
    /// <summary>
    /// A counter of its own, not the length of the list above.
    /// </summary>
    [JsonName("completed_reroll_count")] public int CompletedRerollCount;
    [JsonName("last_refresh_ts")] public double LastRefreshTs;
}
