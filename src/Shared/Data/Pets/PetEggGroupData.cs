using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Pets;

public sealed class PetEggGroupData
{
    [JsonName("charge")] public int Charge;
}
