/*
 * Saves a resource as a bare amount, with no timestamp beside it.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("static_resource")]
public sealed class StaticResourceData : ResourceData
{
    [JsonName("amount")] public double Amount;
}
