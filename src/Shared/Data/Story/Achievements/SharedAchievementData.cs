/*
 * The public side of an achievement, reduced to its stage number.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class SharedAchievementData
{
    [JsonName("stage")] public int Stage;
}
