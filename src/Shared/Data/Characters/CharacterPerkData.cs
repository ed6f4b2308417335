using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Characters;

public sealed class CharacterPerkData
{
    [JsonName("perks")] public List<string>? Perks;
}
