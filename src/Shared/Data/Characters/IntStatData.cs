using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Characters;

public sealed class IntStatData
{
    [JsonName("amount")] public int Amount;
}
