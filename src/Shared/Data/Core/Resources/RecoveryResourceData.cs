using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Grows by one per recovery period up to its maximum.</summary>
[RecordKind("recovery_resource")]
public sealed class RecoveryResourceData : ResourceData
{
    /// <summary>Start of the current recovery period.</summary>
    [JsonName("ts")] public double Ts;

    [JsonName("amount")] public double Amount;
}
