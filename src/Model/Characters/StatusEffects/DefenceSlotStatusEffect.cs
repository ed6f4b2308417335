/*
 * Applies the stats of the defence slot in the settings: a health modifier, two range increments
 * and a move speed increment. The base class handles health, calling Write with Value on
 * activation and with 0 on deactivation. The rest is set and undone here, so the two methods must
 * stay mirror images.
 */
using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>The bonuses that a defender gets from the post that it holds in a clan's base.</summary>
[TypeKey<StatusEffect>("defence_slot")]
public sealed class DefenceSlotStatusEffect(StatusEffectSettings settings) : ModifierStatusEffect(settings)
{
    protected override float Value => GetStat("health_modifier_after_increment");

    public override void Activate(CharacterModel character)
    {
        base.Activate(character);
        character.Stats.ViewRangeModifier.SetIncrementFromStatusEffect(this, GetStat("view_range_modifier"));
        character.Stats.AttackRangeModifier.SetIncrementFromStatusEffect(this, GetStat("attack_range_modifier"));
        character.Stats.MoveSpeed.AddIncrementFromDefenceSlot(GetStat("move_speed_modifier"));
    }

    public override void Deactivate(CharacterModel character)
    {
        base.Deactivate(character);
        character.Stats.ViewRangeModifier.ResetIncrementFromStatusEffect(this);
        character.Stats.AttackRangeModifier.ResetIncrementFromStatusEffect(this);
        // This call names no owner, so the increment is taken back by adding the same amount
        // negated.
        character.Stats.MoveSpeed.AddIncrementFromDefenceSlot(-GetStat("move_speed_modifier"));
    }

    protected override void Write(CharacterModel character, float value) => character.Stats.Health.SetHealthModifierFromDefenceSlot(value);

    /// <summary>
    /// A stat that the slot doesn't list counts as 0.
    /// </summary>
    private float GetStat(string key) => Required(Settings.BuildingDefenceSlotDescription).Stats.GetValueOrDefault(key);
}
