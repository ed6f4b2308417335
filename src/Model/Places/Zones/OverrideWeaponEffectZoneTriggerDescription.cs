/*
 * Pairs a weapon with a time. The weapon is kept as an id, so code that hands it out must look it
 * up first.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Puts another weapon into the hands of those who enter.</summary>
[TypeKey<ZoneTriggerDescription>("override_weapon")]
public sealed class OverrideWeaponEffectZoneTriggerDescription(string id, RawNode node, References references)
    : ZoneTriggerDescription(id, node, references)
{
    public double Time { get; } = node.GetDouble("time");

    public string WeaponId { get; } = node.GetId<WeaponDescription>("weapon_id");
}
