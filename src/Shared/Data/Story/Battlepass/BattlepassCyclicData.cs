using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class BattlepassCyclicData
{
    /// <summary>Null until a variant is first activated.</summary>
    [JsonName("battlepass")] public BattlepassData? Battlepass;

    [JsonName("task_categories")] public Dictionary<string, BattlepassTaskCategoryData> TaskCategories = [];
}
