/*
 * Stores the damage noted for one clan member in an assault, and whether that member was killed.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class CharacterDamageData
{
    [JsonName("damage")] public int Damage;
    [JsonName("is_killed")] public bool IsKilled;
}
