/*
 * Extends ResourceData with an amount, kept as a double so it can hold fractions.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Resources;

public sealed class LimitedResourceData : ResourceData
{
    [JsonName("amount")] public double Amount;
}
