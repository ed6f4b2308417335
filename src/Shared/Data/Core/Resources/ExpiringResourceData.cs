using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Worth nothing once its period has passed.</summary>
[RecordKind("expiring_resource")]
public sealed class ExpiringResourceData : ResourceData
{
    /// <summary>When the amount was last set.</summary>
    [JsonName("ts")] public double Ts;

    [JsonName("amount")] public double Amount;
}
