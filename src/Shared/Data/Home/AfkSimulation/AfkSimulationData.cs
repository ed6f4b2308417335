using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>What happens at the base while the player is away.</summary>
public sealed class AfkSimulationData
{
    /// <summary>Time away counts from here.</summary>
    [JsonName("last_update_ts")] public double LastUpdateTs;

    [JsonName("context")] public AfkSimulationContext Context = new();

    /// <summary>Present while a simulation is under way, so that a restart can resume it.</summary>
    [JsonName("state")] public AfkSimulationStateData? State;

    [JsonName("can_be_shown_periodically")] public bool CanBeShownPeriodically;
}
