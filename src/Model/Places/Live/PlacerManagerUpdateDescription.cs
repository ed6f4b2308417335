using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>How long the objects of a placer manager live.</summary>
public sealed class PlacerManagerUpdateDescription(RawNode node)
{
    /// <summary>Seconds that a layer lives while the player is away; it is also the time until it is refilled.</summary>
    public double LifeTimePeriod { get; } = node.GetDouble("life_time_period");

    /// <summary>Nothing is cleared right beside the player.</summary>
    public bool KeepOnMetronome { get; } = node.GetBool("keep_on_metronome", true);

    /// <summary>The share of its life time that a layer has left at least after a kill or a harvest.</summary>
    public double RefreshLifeTimeModifier { get; } = node.GetDouble("refresh_life_time_modifier");
}
