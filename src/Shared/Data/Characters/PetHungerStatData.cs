using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Characters;

public sealed class PetHungerStatData
{
    [JsonName("amount")] public double Amount;
}
