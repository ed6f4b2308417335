using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Demands for a save: those collected now and those of the attempt under way.</summary>
public sealed class DemandingSaveData
{
    [JsonName("order")] public DemandingSaveOrderBookData Order = new();

    /// <summary>Null while no save is being sent.</summary>
    [JsonName("ongoing_order")] public DemandingSaveOrderBookData? OngoingOrder;
}
