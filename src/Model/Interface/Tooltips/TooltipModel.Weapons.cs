/*
 * Turns a weapon's numbers into tooltip rows, for an item or for a creature's attack. For an item,
 * AppendWeaponProperties runs as a step of Build, after Init has looked up the weapon and the worn
 * one, and passes the weapon kinds to AppendWeaponStat, which compares the value, adds the row and
 * fills the header's main stat. Attacks go through AppendAttackProperties instead, with no
 * comparison.
 */
using Murvel.Model.Characters;
using Murvel.Model.Items;

namespace Murvel.Model.Interface;

/// <summary>The rows of weapons and of creatures' attacks.</summary>
public sealed partial class TooltipModel
{
    private const string DamageStat = "damage";

    /// <summary>What the weapon does to a foe in a second.</summary>
    public int CalculateWeaponPower(WeaponDescription weapon, IInventoryStack? stack) =>
        (int)(GetWeaponStat(DamageStat, weapon, stack).Value * GetWeaponStat("attack_speed", weapon, stack).Value);

    private static bool IsWeaponKind(TooltipPropertyDescription kind) =>
        kind.TooltipType == TooltipStatPropertyType.Weapon || kind.AlsoWeapon;

    /// <summary>
    /// Ids without an arm give (0, 0), which the methods that add rows skip, so a new weapon kind
    /// needs an arm here before it can appear.
    /// </summary>
    private (float Value, float Second) GetWeaponStat(string statId, WeaponDescription weapon, IInventoryStack? stack)
    {
        var stats = weapon.Stats;
        // Effects with a strength and a time give the strength first, so a zero modifier hides the
        // row even if its time is set. The stacking maximums are multiplied by 100 here (0.3
        // becomes 30) because TooltipProperty writes a second value unscaled.
        return statId switch
        {
            DamageStat => (GetStat(statId, stack) + weapon.Damage + weapon.PenetratingDamage + GetStat("penetrating_damage", stack), 0),
            "attack_speed" => (BattleSystemFormulas.AttackSpeedCalculate(weapon, stack, null) / 100f, 0),
            "attack_range" => (weapon.AttackRange + GetStat(statId, stack), 0),
            "burn_dot_amount" => (stats.BurnDotAmount, stats.BurnDotTime),
            "poison_dot_amount" => (stats.PoisonDotAmount, stats.PoisonDotTime),
            "stun_time" => (stats.StunTime, 0),
            "silence_time" => (stats.SilenceTime, 0),
            "miss_time" => (stats.MissChance, stats.MissTime),
            "slow_modifier" => (stats.SlowModifier, stats.SlowTime),
            "speedup_modifier" => (stats.SpeedupModifier, stats.SpeedupTime),
            "def_reduce_time" => (stats.DefModifier, stats.DefReduceTime),
            "def_increase_time" => (stats.DefModifier, stats.DefIncreaseTime),
            "dmg_reduce_time" => (stats.DmgModifier, stats.DmgReduceTime),
            "dmg_increase_time" => (stats.DmgModifier, stats.DmgIncreaseTime),
            "stacking_damage_value_modifier" => ((float)stats.StackingDamageValueModifier, (float)stats.StackingDamageValueMax * 100),
            "stacking_attack_speed_value_modifier" =>
                ((float)stats.StackingAttackSpeedValueModifier, (float)stats.StackingAttackSpeedValueMax * 100),
            _ => (0, 0),
        };
    }

    private void AppendWeaponProperties()
    {
        if (_weaponDescription is not { } weapon)
            return;

        ElementSprite = weapon.Element?.Icon ?? ElementSprite;
        foreach (var kind in Kinds.Values.Where(IsWeaponKind))
            AppendWeaponStat(kind, weapon);
    }

    private void AppendWeaponStat(TooltipPropertyDescription kind, WeaponDescription weapon)
    {
        var (value, second) = GetWeaponStat(kind.Id, weapon, Stack);
        if (value == 0)
            return;

        // A broken worn weapon counts as 0 in the comparison.
        var relation = _equipWeaponDescription is { } worn
            ? CompareRelation(IsBroken(_equipStack) ? 0 : GetWeaponStat(kind.Id, worn, _equipStack).Value, value)
            : GetEquipmentRelation();
        // The zero check above saw the real value, so a broken item keeps its rows, now with 0.
        if (IsBroken(Stack))
            (relation, value) = (TooltipPropertyRelation.Zero, 0);

        var range = GetStatRange(kind.Id);
        if (kind.Id == DamageStat)
        {
            int power = CalculateWeaponPower(weapon, Stack);
            TooltipStatValue = power;
            value = MathF.Round(value);
            range = range is { } exact ? Whole(exact) : null;
            // The header compares power, not damage: 25 damage at speed 1 beats a worn 20 at 1.5
            // in the row, yet loses in power, 25 to 30.
            SetTooltipProperties(
                kind,
                _equipWeaponDescription is { } other && other != weapon
                    ? CompareRelation(CalculateWeaponPower(other, _equipStack), power)
                    : relation);
        }

        // With a range, its minimum replaces the value, while the relation still comes from the
        // single value.
        Items.Add(new TooltipProperty(kind, range?.Min ?? value, second) { ValueMax = range?.Max, Relation = relation });

        // Must follow the damage branch, whose relation for the header it replaces.
        if (range is not null)
            SetTooltipProperties(kind, TooltipPropertyRelation.Same);
    }

    private void AppendAttackProperties(AttackDescription attack, CharacterModel character)
    {
        Caption = Translate(attack.View?.Name ?? "");
        if (attack.View is { Description.Length: > 0 } view)
            Items.Add(DescriptionRow, Translate(view.Description));

        bool isCharged = character.AvatarDescription.ChargeAttacks.Attacks.Contains(attack);
        Items.Add("attack_type", Translate(isCharged ? "ui_tooltip_attack_type_charge" : "ui_tooltip_attack_type_fast"));

        var weapon = attack.Weapon;
        // Strength counts here, unlike in GetWeaponStat: a modifier of 1.5 with strength 20 and
        // damage 10 gives 45.
        Items.Add(DamageStat, weapon.StrengthDamageMod * (character.Stats.Strength.Amount + weapon.Damage));
        foreach (var kind in Kinds.Values.Where(kind => kind.AlsoWeapon))
        {
            if (GetWeaponStat(kind.Id, weapon, null) is (not 0 and var value, var second))
                Items.Add(new TooltipProperty(kind, value, second));
        }
    }
}
