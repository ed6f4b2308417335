using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class BattlepassStoryData
{
    [JsonName("battlepass")] public BattlepassData Battlepass = new();

    /// <summary>When the design carries another index, collected levels start over.</summary>
    [JsonName("collected_levels_progress_index")] public int CollectedLevelsProgressIndex;
}
