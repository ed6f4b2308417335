/*
 * Saves a resource as an amount with a timestamp, under the kind consumable_resource.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("consumable_resource")]
public sealed class ConsumableResourceData : ResourceData
{
    [JsonName("ts")] public double Ts;
    [JsonName("amount")] public double Amount;
}
