/*
 * Holds three modifiers and a duration exactly as the node gives them. Nothing here limits their
 * range or combines them with a character's stats, so that falls to the code that reads them.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Enrages those who enter.</summary>
[TypeKey<ZoneTriggerDescription>("rage")]
public sealed class RageZoneTriggerDescription(string id, RawNode node, References references)
    : ZoneTriggerDescription(id, node, references)
{
    public double DmgModifier { get; } = node.GetDouble("dmg_modifier");

    public double DefModifier { get; } = node.GetDouble("def_modifier");

    public double SpeedupModifier { get; } = node.GetDouble("speedup_modifier");

    public double Duration { get; } = node.GetDouble("duration");
}
