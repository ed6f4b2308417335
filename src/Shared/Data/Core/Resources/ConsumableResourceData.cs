using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ConsumableResourceData : ResourceData
{
    [JsonName("ts")] public double Ts;
    [JsonName("amount")] public double Amount;
}
