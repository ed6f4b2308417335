using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>How a trap slows its victim down.</summary>
public sealed class SlowdownEffectDescription(RawNode node)
{
    /// <summary>Seconds.</summary>
    public double Time { get; } = node.GetDouble("time");

    /// <summary>The share of the speed that remains.</summary>
    public double SpeedModifier { get; } = node.GetDouble("speed_modifier");
}
