/*
 * Sets an item's name, rarity and tier and turns its stats into rows. AppendStackProperties walks
 * the stat ids, and ApplyTooltipProperty fetches each value through GetStat, compares it with the
 * worn item and picks the form of the row. GetStat hides whether the value comes from a live
 * stack, a reward, an inbox item, given numbers or the description. Some stats also fill the
 * TooltipStat members; these hold one stat, so a later one replaces an earlier one. Augmentations
 * get their rows from methods of their own.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Interface;

/// <summary>An item's name and stats.</summary>
public sealed partial class TooltipModel
{
    private const string ItemLevelStat = InventoryStackStatsDescription.ItemLevelStat;

    /// <summary>
    /// The sign is cast straight to the enum, so its members must keep matching -1, 0 and 1. A
    /// value of 12 against a worn 10 gives 1.
    /// </summary>
    public static TooltipPropertyRelation CompareRelation(float otherValue, float currentValue) =>
        (TooltipPropertyRelation)Math.Sign(currentValue - otherValue);

    /// <summary>The stack's value, or without one that of whatever the tooltip was built from.</summary>
    public float GetStat(string statId, IInventoryStack? stack)
    {
        // A live stack has the last word, even when it answers 0; the sources below serve tooltips
        // without one.
        if (stack is not null)
            return stack.GetStat(statId);

        // A reward's values go before the given stats. A stat listed here counts as known even at
        // 0.
        var given = _singleRewardInfo?.StatsInfo?.Values ?? _stats;
        if (given is not null && given.TryGetValue(statId, out float value))
            return value;
        // For an inbox item 0 means not stored, so the search goes on.
        if (_inboxItem?.GetStat(statId) is { } kept and not 0)
            return kept;
        if (StackDescription is not { } item)
            return 0;

        var stat = item.Stats.GetValueOrDefault(statId);
        if (stat is not null && (_singleRewardInfo is not null || _inboxItem is not null || _stats is not null))
        {
            // The value is not stored, so it is computed for the source's level and fluct. An
            // inbox item's level is used even when it is 0; otherwise the given level counts, and
            // a missing one is 0. RaiseLevel then turns 0 into 1 for items that grow.
            float level = _inboxItem?.GetStat(ItemLevelStat) ?? given?.GetValueOrDefault(ItemLevelStat) ?? 0;
            var flucts = _singleRewardInfo?.StatsInfo?.Flucts ?? Flucts;
            return stat.GetClampedLevelValue(RaiseLevel((int)level), flucts?.GetValueOrDefault(statId) ?? 0);
        }

        // Nothing but the description is known here, so ItemLevel sets the level and a stat with a
        // spread is computed with its own FluctM. A stat the item lacks gives 0, which callers
        // take as nothing to show.
        return statId == ItemLevelStat
            ? RaiseLevel(ItemLevel)
            : stat?.GetClampedLevelValue(RaiseLevel(ItemLevel), stat.HasFluct ? stat.FluctM : 0) ?? 0;
    }

    private static (float Min, float Max) Whole((float Min, float Max) range) => ((int)range.Min, (int)range.Max);

    /// <summary>Items whose stats grow begin at level 1.</summary>
    private int RaiseLevel(int level) => level == 0 && StackDescription is { StatsDescription.HasStatsByLevel: true } ? 1 : level;

    /// <summary>Null unless ranges are wanted and the stat has a spread.</summary>
    private (float Min, float Max)? GetStatRange(string statId)
    {
        if (!_showStatsRange || StackDescription?.Stats.GetValueOrDefault(statId) is not { HasFluct: true } stat)
            return null;
        int level = RaiseLevel(ItemLevel);
        return (stat.GetClampedLevelValueMin(level), stat.GetClampedLevelValueMax(level));
    }

    /// <summary>
    /// Leaves TooltipStatValue untouched; callers with a number to show set it themselves.
    /// </summary>
    private void SetTooltipProperties(TooltipPropertyDescription kind, TooltipPropertyRelation relation) =>
        (TooltipStatLabelTerm, TooltipStatValueFormatTerm, TooltipStatRelation) = (kind.TooltipHeader, kind.ValueFormat, relation);

    private void AppendStackProperties()
    {
        if (StackDescription is not { } item)
            return;

        // An egg's name is put together from its size and element; an egg without an element gets
        // an empty text in that place.
        Caption = item.PetEggDescription is { } egg
            ? Translate("mur_egg_name").SafeFormat(Translate(egg.Size), Translate(egg.GetElement()?.Name ?? ""))
            : Translate(item.GetName(BpLevel));
        Rarity = item.GetRarity(BpLevel);
        // Tier 0 is shown as no tier at all.
        Tier = item.GetTier(BpLevel) is not 0 and var tier ? Translate(LadderTooltipBuilder.TierTerm).SafeFormat(tier) : "";
        // A live stack names its own stats, which may differ from those described for the item.
        foreach (string statId in Stack?.GetStats() ?? [.. item.Stats.Keys])
            ApplyTooltipProperty(item, statId);
    }

    private void ApplyTooltipProperty(InventoryStackDescription item, string statId)
    {
        // For a weapon, the weapon kinds are left out here unless they are marked AlsoWeapon.
        if (!Kinds.TryGetValue(statId, out var kind) || (_weaponDescription is not null && IsWeaponKind(kind) && !kind.AlsoWeapon))
            return;
        float value = GetStat(statId, Stack);
        if (value == 0)
            return;

        // A broken worn item counts as 0, so a positive value compares as higher.
        var relation = RelationToEquipped(value, worn => IsBroken(worn) ? 0 : worn.GetStat(statId));
        // Has to follow the check for 0 above: the value is set to 0 here, and the row should
        // still appear. The normal kind stays when no broken one is described.
        if (IsBroken(Stack))
            (kind, relation, value) = (Kinds.GetValueOrDefault(kind.NameBroken) ?? kind, TooltipPropertyRelation.Zero, 0);

        // The order of the cases matters: the item level is caught before the augmentation case,
        // which would show it as an increment. An item that is itself a recipe gets recipe_level,
        // even if it is an augmentation.
        if (kind.TooltipType == TooltipStatPropertyType.ItemLevel)
        {
            string levelKind = item.AugmentationDescription is null ? kind.Id : "augmentation_level";
            Items.Add(References.Recipes.ContainsKey(item.Id) ? "recipe_level" : levelKind, value);
        }
        else if (item.AugmentationDescription is { ApplyToStack: true } augmentation)
            AppendStackAugmentationStat(augmentation, kind, value);
        else if (kind.CustomTooltipStat)
            SetTooltipProperties(kind, TooltipPropertyRelation.Same);
        else
            AppendStat(item, statId, kind, value, relation);
    }

    private void AppendStat(
        InventoryStackDescription item, string statId, TooltipPropertyDescription kind, float value, TooltipPropertyRelation relation)
    {
        float second = kind.SecondValue.Length > 0 ? GetStat(kind.SecondValue, Stack) : 0;
        var range = GetStatRange(statId);
        // Cutting drops the fraction: 7.8 becomes 7, a range of 3.6 to 5.2 becomes 3 to 5. With a
        // range the row starts at its minimum and the single value stays uncut. The armour share
        // below uses the value as it stands after this step.
        if (kind.RoundValue && range is { } exact)
            range = Whole(exact);
        else if (kind.RoundValue)
            value = (int)value;
        Items.Add(new TooltipProperty(kind, range?.Min ?? value, second) { ValueMax = range?.Max, Relation = relation });

        if (statId == "armor")
        {
            SetTooltipProperties(kind, relation);
            // Must come after SetTooltipProperties, which would put the kind's own format back.
            TooltipStatValueFormatTerm = "ui_item_stats_percent_format";
            // Turns armour into a whole percentage of absorbed damage: a piece share of 0.5 and an
            // absorption of 0.5 give 25.
            TooltipStatValue = (int)(GetDamagePiece(item) * BattleSystemFormulas.AbsorbFormula(value, world) * 100);
        }
        else if (statId is "satellite_barrier" or "pocket_pet_face_damage_flat" or "catch_power")
        {
            SetTooltipProperties(kind, relation);
            // Percent kinds hold shares, so 0.25 is told as 25.
            TooltipStatValue = kind.IsPercent ? value * 100 : value;
        }
    }

    /// <summary>The share of a hit that meets this piece of armour.</summary>
    private double GetDamagePiece(InventoryStackDescription item) => item.Tags
        .Select(tag => References.BattleSystem.ArmorDamageList.FirstOrDefault(armor => armor.ArmorTag == tag))
        .LastOrDefault(armor => armor is not null)?.DamagePiece ?? 1;

    private void AppendStackAugmentationStat(AugmentationDescription augmentation, TooltipPropertyDescription kind, float value)
    {
        // The tags of the stacks it fits decide the format; without a format there is no row. One
        // general kind serves for the different stats, so the stat's own name goes in as the
        // second text.
        string format = References.AugmentationCommon.TryGetFormatForAnyTag(augmentation.StackTags);
        if (format.Length == 0)
            return;
        Items.Add(new TooltipProperty(Kinds["increment_stat_amount"], value)
        {
            SecondLocalizedValue = Translate(kind.Name),
            CustomNameValueFormat = format,
        });
    }

    private void AppendStackAugmentationProperties()
    {
        if (Stack is null || _skipStatsForRecipeIngredient)
            return;
        foreach (var augmentation in Stack.GetAugmentations())
            Items.Add("stack_augmented_by", Translate(augmentation.GetDescription().GetName(BpLevel)));
    }

    private void AppendWorkbenchAugmentationProperties()
    {
        if (StackDescription?.AugmentationDescription is not { } augmentation || _skipStatsForRecipeIngredient)
            return;

        var kind = Kinds["workbench_augmentation_types"];
        // An empty list means that the augmentation fits any workbench. It is told in one row, and
        // the loop below then adds nothing.
        if (augmentation.WorkbenchBuildings.Count == 0)
            Items.Add(new TooltipProperty(kind, Translate("ui_workbench_augmentation_compability_any")));
        foreach (var building in augmentation.WorkbenchBuildings)
            Items.Add(new TooltipProperty(kind, NameWithoutLevel(building)) { Icon = building.WorkbenchTypeIcon });
    }
}
