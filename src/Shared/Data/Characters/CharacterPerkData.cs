/*
 * Wraps the perk list that CharacterData keeps under persistent_perks, apart from its own perks
 * list.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class CharacterPerkData
{
    /// <summary>
    /// Null until a list is assigned, unlike the wrapper around it.
    /// </summary>
    [JsonName("perks")] public List<string>? Perks;
}
