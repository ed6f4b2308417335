/*
 * Holds an achievement's stage; ladder scores keep these by string key.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Achievements;

public sealed class SharedAchievementData
{
    [JsonName("stage")] public int Stage;
}
