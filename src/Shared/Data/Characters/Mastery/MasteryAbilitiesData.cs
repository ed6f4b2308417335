/*
 * Holds a character's mastery abilities, each key leading to a record with the level.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class MasteryAbilitiesData
{
    [JsonName("abilities")] public Dictionary<string, MasteryAbilityData> Abilities = [];
}
