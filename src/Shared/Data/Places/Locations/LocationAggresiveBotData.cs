using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LocationAggresiveBotData
{
    /// <summary>Whole seconds up to which the budget has grown.</summary>
    [JsonName("ts")] public int Ts;

    /// <summary>Aggressive bots that may still appear.</summary>
    [JsonName("budget")] public int Budget;
}
