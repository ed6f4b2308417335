/*
 * Answers questions about an item type from data read at construction: what kind it is, how good
 * one item's spread is, and what a player at a given story pass level sees. None of it changes the
 * type, and an item's own fluctuations are passed in by the caller. A score adds up the modifiers
 * of the stats, and the rating is the grade found for that sum. The getters that take a level go
 * through ViewAt and fall back to the type's own values.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Items;

public partial class InventoryStackDescription
{
    public bool IsQuestItem => Rarity == Rarity.Quest;
    public bool IsJewelry => Tags.Contains("ring1") || Tags.Contains("ring2") || Tags.Contains("amulet");
    public bool IsSatellite => Tags.Contains("satellite");
    public bool IsAxe => Tags.Contains("axe");
    public bool IsPickaxe => Tags.Contains("pickaxe");
    public bool IsArmor => Tags.Contains("armor");
    public bool IsPlayerOnly => Tags.Contains("player_only");
    public bool IsCatchBall => Tags.Contains("catch_ball");
    public bool IsBackpack => Tags.Contains("backpack");
    public bool IsPetExperienceShard => Tags.Contains("pet_experience_shard");

    public bool HasMutableStats => StatsDescription.HasMutableStats;
    public bool HasFluctuations => StatsDescription.HasFluctuations;
    public Descriptions<InventoryStackStatDescription> Stats => StatsDescription.Stats;

    public FoodTemporaryBonusDescription? AnyFoodTemporaryBonusDescription => FoodTemporaryBonusDescriptions.FirstOrDefault();

    /// <summary>
    /// A dynamite tool doesn't count as equipment, whatever else is set; a missing tool passes the
    /// first test, since null doesn't match the pattern.
    /// </summary>
    public bool IsEquipment() =>
        ToolDescription is not { IsDynamite: true } &&
        (EquipBehaviour is not null || WeaponDescription is not null || IsSatellite || IsJewelry);

    /// <summary>
    /// Both ends are included: with 5 and 10, levels 5 and 10 pass while 4 and 11 fail.
    /// </summary>
    public bool CanSteal(int bpLevel) => MinBpLvlToSteal <= bpLevel && bpLevel <= MaxBpLvlToSteal;

    public bool TryGetLootboxDescription([NotNullWhen(true)] out LootboxDescription? lootbox)
    {
        // The cast gives null both for an item without a use behaviour and for one with another
        // kind.
        lootbox = (UseBehaviour as LootBoxInventoryItemBehaviourDescription)?.Lootbox;
        return lootbox is not null;
    }

    /// <summary>The relative bonus that saved fluctuations give a stat: 0.08 is 8 %.</summary>
    public float GetFluctModifier(string statId, IReadOnlyDictionary<string, float>? flucts) =>
        Stats.TryGetValue(statId, out var stat) ? stat.GetFluctModifier(flucts?.GetValueOrDefault(statId) ?? 0) : 0;

    public double CalculateScore(IReadOnlyDictionary<string, float>? flucts)
    {
        double score = 0;
        // A stat without a saved fluctuation still counts, with the centre of its range: for
        // modifiers from 0 to 0.1 it adds 0.05.
        foreach (string statId in Stats.Keys)
            score += GetFluctModifier(statId, flucts);
        return score;
    }

    /// <summary>Only items that wear down are rated.</summary>
    public InventoryStackRatingDescription? CalculateRating(IReadOnlyDictionary<string, float>? flucts, World world) =>
        this is DurabilityInventoryStackDescription ? world.References.InventoryStackRatings.GetRating(CalculateScore(flucts)) : null;

    /// <summary>Whether a player at this level of the story pass still sees the item in disguise.</summary>
    public bool HasDynamicView(int bpLevel) => ViewAt(bpLevel) is not null;

    public Rarity GetRarity(int bpLevel) => ViewAt(bpLevel)?.Rarity ?? Rarity;
    public int GetTier(int bpLevel) => ViewAt(bpLevel)?.Tier ?? Tier;
    public string GetName(int bpLevel) => Prefer(ViewAt(bpLevel)?.Name, Name);
    public string GetNameWithWrapping(int bpLevel) => Prefer(ViewAt(bpLevel)?.Name, NameWithWrapping);
    public string GetFullDescription(int bpLevel) => Prefer(ViewAt(bpLevel)?.FullDescription, FullDescription);
    public string GetProductionSourceIcon(int bpLevel) => Prefer(ViewAt(bpLevel)?.ProductionSourceIcon, ProductionSourceIcon);
    /// <summary>
    /// The disguise can add hiding but can't lift the type's own flag.
    /// </summary>
    public bool ShouldHideSourceWb(int bpLevel) => HideSourceWbInTooltip || ViewAt(bpLevel) is { HideSourceWb: true };

    public string GetProductionSourceDescription(int bpLevel) =>
        Prefer(ViewAt(bpLevel)?.ProductionSourceDescription, ProductionSourceDescription);

    /// <summary>
    /// With a minimum of 5, level 4 gets the disguise and level 5 doesn't. Without a view the
    /// comparison with null is false, so the result is null.
    /// </summary>
    private DynamicViewDescription? ViewAt(int bpLevel) => bpLevel < _dynamicView?.MinBpLevel ? _dynamicView : null;

    private static string Prefer(string? text, string otherwise) => string.IsNullOrEmpty(text) ? otherwise : text;
}
