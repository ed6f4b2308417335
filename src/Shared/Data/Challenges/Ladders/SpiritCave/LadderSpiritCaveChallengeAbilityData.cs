/*
 * Holds one ability's id and its level.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderSpiritCaveChallengeAbilityData
{
    [JsonName("id")] public string? Id;
    [JsonName("level")] public int Level;
}
