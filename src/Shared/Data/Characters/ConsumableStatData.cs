using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Characters;

public sealed class ConsumableStatData
{
    [JsonName("ts")] public double Ts;
    [JsonName("amount")] public int Amount;
}
