/*
 * Works out one stat of a defence post from the points of its holder and the gear in the post.
 * GetAmount turns that sum into what the panel shows, such as damage for strength, while
 * BuildTooltip passes on the points without gear. Nothing is stored, so each call reads the
 * current state of slot and player.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;

namespace Murvel.Client.Company;

/// <summary>A stat of whoever holds a post, with the gear that they have there.</summary>
public sealed class DefenceSlotStatPanelView(string statName, GameManager manager, DefenceSlot slot) : StatPanelView
{
    /// <summary>Without gear. The player's own points may have grown since they took the post.</summary>
    private int DefenderPoints => manager.ClanManager.MyClan is { } clan && clan.IsHeldByPlayer(slot)
        ? manager.RunningPlayer.Character.Stats.GetHardPointStat(statName)?.HardPoints ?? 0
        : (int)slot.Stats.GetValueOrDefault(statName);

    /// <summary>
    /// Gear is cut to a whole number before it is added: 10 points and 4.7 from gear give 14.
    /// </summary>
    private int MainAmount => DefenderPoints + (int)slot.EquipInventories.GetStatAmount(statName);

    public override int GetAmount()
    {
        var stack = slot.EquipInventories.GetStackFromCellWithTag("weapon");
        // Without a weapon in the post, the running player's default weapon stands in, even at
        // another member's post; the stack passed to the formulas stays null.
        var weapon = stack?.GetDescription().WeaponDescription ?? manager.RunningPlayer.Character.Weapon.DefaultWeaponDescription!;
        return statName switch
        {
            "strength" => (int)BattleSystemFormulas.CalculateAttackerDamage(
                level: 0, MainAmount, healthPercent: 1, new CalculateDamageParameters(weapon, stack), manager.RunningWorld),
            "dexterity" => BattleSystemFormulas.AttackSpeedCalculate(weapon, stack, MainAmount),
            "stamina" => MainAmount + GetOther("resistance") + GetOther("armor"),
            "wisdom" => MainAmount,
            _ => throw new InvalidOperationException($"No post has the stat '{statName}'."),
        };
    }

    public override ITooltipModel? BuildTooltip() =>
        StatsPanelTooltipModelBuilder.BuildForDefenceSlot(slot, statName, DefenderPoints, manager.RunningWorld);

    /// <summary>
    /// Here the fractions are added before the cut, unlike in MainAmount: 2.6 and 1.6 give 4, not
    /// 3.
    /// </summary>
    private int GetOther(string id) => (int)(slot.Stats.GetValueOrDefault(id) + slot.EquipInventories.GetStatAmount(id));
}
