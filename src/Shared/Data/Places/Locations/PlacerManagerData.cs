using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class PlacerManagerData
{
    /// <summary>Up to when the budget has grown.</summary>
    [JsonName("budget_ts")] public double BudgetTs;

    /// <summary>Objects the manager may still place.</summary>
    [JsonName("budget")] public int Budget;
}
