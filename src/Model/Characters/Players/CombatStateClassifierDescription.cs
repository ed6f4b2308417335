using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>When the player counts as being in combat.</summary>
public sealed class CombatStateClassifierDescription(RawNode node)
{
    /// <summary>Metres.</summary>
    public float Range { get; } = node.GetFloat("range");

    /// <summary>Seconds.</summary>
    public float CheckPeriod { get; } = node.GetFloat("check_period");
}
