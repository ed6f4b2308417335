/*
 * Adds the catch numbers to the draw, flight and range settings of the charged base, read once
 * from the same node.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Throws a ball that may catch its target.</summary>
[TypeKey<WeaponAttackActionDescription>("catch_ball")]
public sealed class CatchBallWeaponAttackActionDescription(string id, RawNode node) : ChargedWeaponAttackActionDescription(id, node)
{
    public int MaxCatchStepCount { get; } = node.GetInt("max_catch_step_count");
    public float CatchChanceElementModifier { get; } = node.GetFloat("catch_chance_element_modifier");
    /// <summary>
    /// Read through GetInt and then widened to float, so it holds only whole numbers.
    /// </summary>
    public float CatchPower { get; } = node.GetInt("catch_power");
}
