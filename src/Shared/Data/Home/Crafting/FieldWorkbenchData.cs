/*
 * Adds the count of ready harvests and a timestamp for it to the common workbench state.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("field_workbench", "field")]
public sealed class FieldWorkbenchData : WorkbenchData
{
    /// <summary>Harvests that are ready.</summary>
    [JsonName("deposit")] public int Deposit;

    [JsonName("deposit_update_ts")] public double DepositUpdateTs;
}
