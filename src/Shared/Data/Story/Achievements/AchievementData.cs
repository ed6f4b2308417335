using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class AchievementData
{
    [JsonName("stages_complete")] public int StagesComplete;
    [JsonName("subjects_data")] public List<AchievementSubjectData> SubjectsData = [];

    /// <summary>The player has looked at the latest completed stage.</summary>
    [JsonName("is_watched")] public bool IsWatched;
}
