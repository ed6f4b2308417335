using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class StaticResourceData : ResourceData
{
    [JsonName("amount")] public double Amount;
}
