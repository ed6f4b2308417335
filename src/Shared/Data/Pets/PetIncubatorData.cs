/*
 * Keeps the opened pets and a karmic dice for each egg id.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class PetIncubatorData
{
    /// <summary>
    /// A list, so it keeps order and accepts duplicates.
    /// </summary>
    [JsonName("opened_pets")] public List<string> OpenedPets = [];

    /// <summary>By egg id.</summary>
    [JsonName("egg_karmic_dices")] public Dictionary<string, KarmicDiceData> EggKarmicDices = [];
}
