/*
 * Joins a status effect type with an amount and a duration, so that a new effect of this shape
 * needs only data. The type is looked up by id during construction, not when someone enters.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Applies any status effect that takes one number.</summary>
[TypeKey<ZoneTriggerDescription>("status_effect_p1")]
public sealed class StatusEffectP1ZoneTriggerDescription(string id, RawNode node, References references)
    : ZoneTriggerDescription(id, node, references)
{
    public StatusEffectTypeDescription StatusEffectType { get; } = references.StatusEffectTypes[node.GetString("status_effect_type_id")];

    public double Amount { get; } = node.GetDouble("amount");

    public double Duration { get; } = node.GetDouble("duration");
}
