/*
 * Stores the level of one mastery ability, as an entry of MasteryAbilitiesData.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class MasteryAbilityData
{
    [JsonName("level")] public int Level;
}
