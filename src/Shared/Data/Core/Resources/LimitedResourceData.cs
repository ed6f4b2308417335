/*
 * Saves a resource as a bare amount; the record itself holds no limit.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("limited_resource")]
public sealed class LimitedResourceData : ResourceData
{
    [JsonName("amount")] public double Amount;
}
