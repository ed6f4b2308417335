using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>Damage that a trap goes on doing.</summary>
public sealed class DotEffectDescription(RawNode node)
{
    /// <summary>Seconds between two ticks.</summary>
    public double Period { get; } = node.GetDouble("period", 1);

    /// <summary>Seconds in all.</summary>
    public double Time { get; } = node.GetDouble("time");

    /// <summary>Of each tick.</summary>
    public int Damage { get; } = node.GetInt("damage");
}
