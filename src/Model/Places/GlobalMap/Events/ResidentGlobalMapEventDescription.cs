/*
 * Bases the event's time on its requirement: CalculateEventTime gives Endless while Check passes
 * and 0 otherwise, and ShouldRecalculateTimer is true because that answer can change.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Stays for as long as its requirement holds.</summary>
[TypeKey<GlobalMapEventDescription>("resident")]
public sealed class ResidentGlobalMapEventDescription(string id, RawNode node, References references)
    : GlobalMapEventDescription(id, node, references)
{
    /// <summary>
    /// The setting is inverted: can_despawn_while_player_near set to true makes the event not
    /// pausable.
    /// </summary>
    public override bool IsPausable { get; } = !node.GetBool("can_despawn_while_player_near");

    public override bool ShouldRecalculateTimer => true;

    public override bool IsTimerVisible(World world) => false;

    public override double CalculateEventTime(GlobalMapLocationDescription location, World world) => Check(world) ? Endless : 0;
}
