/*
 * Builds the power tooltip: a general text, a row for the weapon and, if it adds anything, a row
 * for the face item.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;

namespace Murvel.Client.Interface;

/// <summary>Tells what a character's power is made of.</summary>
public sealed class CharacterPowerTooltipProvider(World world, CharacterModel character) : ITooltipInfoProvider
{
    public ITooltipModel GetTooltipModel()
    {
        var model = TooltipModel.BuildFromTermText("ui_inventory_stat_power", "ui_inventory_stat_power_description", world);
        var cells = character.EquipCells;
        // Null for an empty cell or another kind of stack; the row then gets a general name.
        var weapon = cells.WeaponCell?.Stack as DurabilityInventoryStack;
        var blow = new CalculateDamageParameters(character.Weapon.Description, weapon);
        // Attack speed is a percentage and scales only the plain damage. With damage 50, speed 120
        // and penetrating damage 5, the power is 65.
        var power = (int)(BattleSystemFormulas.CalculateAttackerDamage(character, blow, world)
            * BattleSystemFormulas.AttackSpeedCalculate(character.Weapon) / 100
            + BattleSystemFormulas.CalculatePenetratingDamage(character, blow, world));
        var source = weapon?.Description.GetName(world.Player.BattlepassLevel) ?? "ui_stat_tooltip_source_weapon";
        model.Items.Add(new BuffTooltipProperty(source.ToLocalized(), power, isPercent: false));
        // A share of the power already cut to a whole number: a multiplier of 0.1 on 65 gives 6.5,
        // shown as 6.
        model.AddGearRow(cells.FaceCell, cells.GetFaceDamageMultiplier() * power, world);
        return model;
    }
}
