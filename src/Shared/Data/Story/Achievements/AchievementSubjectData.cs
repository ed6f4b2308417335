/*
 * Progress on one subject of an achievement, counted up from zero.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class AchievementSubjectData
{
    [JsonName("current_amount")] public int CurrentAmount;
}
