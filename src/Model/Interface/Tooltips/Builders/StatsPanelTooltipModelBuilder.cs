/*
 * Builds a caption, an explanation and rows of sources for one stat, either of a character or of a
 * defence slot. Both ways share AppendStatsPanelItems, which sums the equipment by groups of tags
 * and adds food, weapon and own points. Catch power has rows of its own. Sources that give nothing
 * get no row, because nearly all rows pass through AddPositive.
 */
using Murvel.Model.Characters;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Interface;

/// <summary>Tooltips that explain a character's stat and tell where its points come from.</summary>
public static class StatsPanelTooltipModelBuilder
{
    private const string Strength = "strength";
    private const string Stamina = "stamina";
    private const string Dexterity = "dexterity";
    private const string Resistance = "resistance";
    private const string CatchPower = "character_catch_power";

    /// <summary>
    /// These groups are compared with the tags of the item, not of its cell. An item with tags from
    /// two groups would count in both rows.
    /// </summary>
    private static readonly string[] ClothesTags = ["head", "chest", "boots"];
    private static readonly string[] JewelryTags = ["ring1", "ring2", "amulet"];
    private static readonly string[] WeaponTags = ["weapon"];
    private static readonly string[] BackpackTags = ["backpack"];

    /// <summary>
    /// Only catch power and resistance get rows of sources here; other stats get just the caption
    /// and the explanation.
    /// </summary>
    public static TooltipModel BuildForCharacter(CharacterModel character, string stat, World world)
    {
        var model = TooltipModel.BuildFromTermText(world.References.TooltipProperties[stat].Name, GetStatsPanelDescriptionId(stat), world);
        if (stat == CatchPower)
            AppendCatchPowerItems(model.Items, character);
        else if (stat == Resistance)
            AppendStatsPanelItems(model.Items, character.Equip, character.Weapon, Stamina, hardpoints: 0, world);
        return model;
    }

    /// <param name="slot">Its equipment counts.</param>
    /// <param name="stat">The id of the stat.</param>
    /// <param name="statAmount">The defender's own points.</param>
    /// <param name="world">The player's.</param>
    public static TooltipModel BuildForDefenceSlot(DefenceSlot slot, string stat, int statAmount, World world)
    {
        var (texts, equip) = (world.Providers.Localization, slot.EquipInventories);
        var model = new TooltipModel(world) { Caption = texts.GetTermTranslation(world.References.TooltipProperties[stat].Name) };
        AppendStatsPanelItems(model.Items, equip, weapon: null, stat, statAmount, world);
        // A stat without an explanation keeps its caption and rows. The explanation, where there
        // is one, is added after the rows.
        if (GetStatsPanelDescriptionId(stat) is not { } term)
            return model;

        string text = texts.GetTermTranslation(term);
        if (stat == Stamina)
        {
            // The stamina text takes a percentage: the slot's equipment and own points give a
            // resistance, and the share of damage absorbed is multiplied by 100, so 0.25 becomes
            // 25.
            float resistance = BattleSystemFormulas.CalculateTargetResistance(
                equip.GetStatAmount(Resistance), equip.GetStatAmount(Stamina) + statAmount);
            var defences = new DamageVolumeParameters { TargetResistance = resistance, TargetEquip = equip, DefModifier = 1 };
            text = text.SafeFormat(BattleSystemFormulas.CalculateDamageAbsorb(defences, world) * 100);
        }

        model.Items.Add(TooltipModel.DescriptionRow, text);
        return model;
    }

    /// <summary>
    /// Null for a stat that has no explanation; callers must be ready for that.
    /// </summary>
    public static string? GetStatsPanelDescriptionId(string stat) => stat switch
    {
        Stamina => "ui_armor_tooltip",
        Dexterity => "ui_attackspeed_tooltip",
        Strength => "ui_attack_tooltip",
        "wisdom" => "ui_spirit_tooltip",
        Resistance => "ui_inventory_stat_resistance_description",
        CatchPower => "ui_inventory_stat_catch_power_description",
        _ => null,
    };

    /// <summary>
    /// The food points, the fallback weapon and the character's piercing come from the player in
    /// the world, whatever equipment is passed in. A null weapon means that the weapon is looked up
    /// in that equipment by its tag.
    /// </summary>
    private static void AppendStatsPanelItems(
        TooltipPropertyList rows, IInventories equip, CharacterWeaponModel? weapon, string stat, int hardpoints, World world)
    {
        var player = world.Player.Character;
        AddPositive(rows, "statspanel_hint_clothes", GetStatAmount(equip, ClothesTags, stat));
        AddPositive(rows, "statspanel_hint_jewelry", GetStatAmount(equip, JewelryTags, stat));
        AddPositive(rows, "statspanel_hint_backpack", GetStatAmount(equip, BackpackTags, stat));
        AddPositive(rows, "food_stat_tooltip", player.Stats.GetHardPointStat(stat)?.PointsFromFood ?? 0);

        var stack = weapon is null ? equip.GetStackFromCellWithTag("weapon") : weapon.Stack;
        // Takes the first description that exists: the stack's weapon, then the player's default
        // weapon, then the player's current one.
        var held = stack?.GetDescription().WeaponDescription ?? player.Weapon.DefaultWeaponDescription ?? player.Weapon.Description;
        // A missing or broken weapon counts as 0, so strength and dexterity get the fists row
        // instead, and other stats get no weapon row.
        if (GetStatAmount(stack, WeaponTags, stat) is >= 1 and var fromWeapon)
            rows.Add("statspanel_hint_weapon", fromWeapon);
        else if (stat is Strength or Dexterity)
            rows.Add("statspanel_hint_fists", stat == Strength ? held.Damage : BattleSystemFormulas.AttackSpeedCalculate(held, null, null));

        if (stat == Strength)
        {
            // Piercing is shown only with strength. It adds up the weapon's base value, the
            // stack's bonus and the player's amount; both fractions are cut off separately.
            int piercing = held.PenetratingDamage + (int)(stack?.GetStat("penetrating_damage") ?? 0);
            AddPositive(rows, "statspanel_hint_penetrating_damage", piercing + (int)player.Stats.PenetratingDamage.Amount);
        }

        AddPositive(rows, "statspanel_hint_character", hardpoints);
    }

    private static void AppendCatchPowerItems(TooltipPropertyList rows, CharacterModel character)
    {
        // Made into a list because it is summed twice: once for the balls' power, once for the
        // "catch_power" stat. The latter is shown as clothes, whichever worn item gives it.
        var worn = character.Equip.GetAllStacks().ToList();
        AddPositive(rows, "statspanel_hint_catch_ball", worn.Sum(stack => TooltipModel.GetCatchBallPower(stack.GetDescription())));
        AddPositive(rows, "statspanel_hint_clothes", worn.Sum(stack => stack.GetStat("catch_power")));
    }

    /// <summary>
    /// Skips zero and negative values, so that no empty source is listed.
    /// </summary>
    private static void AddPositive(TooltipPropertyList rows, string kind, float value)
    {
        if (value > 0)
            rows.Add(kind, value);
    }

    private static int GetStatAmount(IInventories equip, string[] tags, string stat) =>
        equip.Cells.Sum(cell => GetStatAmount(cell.Stack, tags, stat));

    /// <summary>
    /// An empty cell, a broken item and an item without one of the tags give 0. The switch binds
    /// tighter than the plus, so its result is added to the item's own stat: strength 5 on a weapon
    /// with damage 20 and a "damage" bonus of 3 gives 28.
    /// </summary>
    private static int GetStatAmount(IInventoryStack? stack, string[] tags, string stat)
    {
        if (stack is null || TooltipModel.IsBroken(stack) || !stack.GetDescription().Tags.Overlaps(tags))
            return 0;

        return (int)stack.GetStat(stat) + (stat, stack.GetDescription().WeaponDescription) switch
        {
            (Strength, { } weapon) => weapon.Damage + (int)stack.GetStat("damage"),
            (Dexterity, { } weapon) => BattleSystemFormulas.AttackSpeedCalculate(weapon, stack, null),
            (Stamina, _) => (int)stack.GetStat("armor") + (int)stack.GetStat(Resistance),
            _ => 0,
        };
    }
}
