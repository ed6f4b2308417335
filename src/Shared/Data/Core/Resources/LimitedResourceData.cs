using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LimitedResourceData : ResourceData
{
    [JsonName("amount")] public double Amount;
}
