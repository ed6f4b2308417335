/*
 * Stores the level of one mastery ability, 0 in a new record.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Mastery;

public sealed class MasteryAbilityData
{
    [JsonName("level")] public int Level;
}
