/*
 * Turns the story levels that a player unlocked and didn't collect into a list of gifts, by a
 * fixed table. GenerateGiftItems looks each level up in Premium; the elite line goes through
 * GetElite, which derives its row from the premium one. It reads the world and changes nothing
 * itself, so giving the items once is up to the caller: VersionGiftsModel records a gift before it
 * asks for this content.
 */
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>
/// What the story's paid lines used to give, for players who had unlocked levels and not collected them when that changed.
/// </summary>
public static class BattlepassMainPassRewardsMigrationMock
{
    /// <summary>
    /// The level of the table's first row, so a level's index is level - 10. The 71 rows cover
    /// levels 10 to 80.
    /// </summary>
    private const int FirstLevel = 10;

    private const string D1 = "mur_lootbox_universal_murvel_dna_1_common";
    private const string D2 = "mur_lootbox_universal_murvel_dna_2_common";
    private const string D3 = "mur_lootbox_universal_murvel_dna_3_common";
    private const string D4 = "mur_lootbox_universal_murvel_dna_4_common";
    private const string C1 = "mur_lootbox_resourse_craft_1";
    private const string C2 = "mur_lootbox_resourse_craft_2";
    private const string C3 = "mur_lootbox_resourse_craft_3";
    private const string C4 = "mur_lootbox_resourse_craft_4";
    private const string Heal = "mur_consumable_heal_mur_premium";
    private const string Unique = "mur_lootbox_resourse_unique_craft_1";
    private const string Dice = "mur_tools_murdice_1";
    /// <summary>
    /// This and Pickaxe are prefixes to which a number is added: Axe + 2 gives
    /// "preset_mur_tools_axe_2".
    /// </summary>
    private const string Axe = "preset_mur_tools_axe_";
    private const string Pickaxe = "preset_mur_tools_pickaxe_";
    private const string Bolts = "mur_resourse_unique_bridge_2";
    private const string Cogs = "mur_resourse_unique_geoblocker_3";

    /// <summary>By level, five to a line.</summary>
    private static readonly Row[] Premium =
    [
        new(D1, 2), new(C1, 1, Dice, 5), new(D1, 2, Heal), new(C1, 1, Dice, 5), new(D1, 2, Heal),
        new(D1, 5, Heal), new(C1, 1, Dice, 5), new(D1, 3, Heal), new(C1, 1, Dice, 5), new(D1, 3, Heal),
        new(C1, 1, Axe + 2), new(D2, 10, Heal), new(C2, 1, Dice, 5), new(D2, 5, Heal), new(C2, 1, Dice, 5),
        new(D2, 10, Heal), new(C2, 1, Unique), new(D2, 5, Heal), new(C2, 1, Unique), new(D2, 5, Heal),
        new(D2, 10, Heal), new(C2, 2, Unique), new(D2, 5, Heal), new(C2, 2, Unique), new(D2, 10, Heal),
        new(D2, 10, Heal), new(C2, 2, Unique), new(D2, 10, Heal), new(C2, 2, Unique), new(D2, 10, Bolts, 2),
        new(C2, 2, Axe + 3), new(D3, 20, Heal), new(C3, 3, Unique, 2), new(D3, 20, Heal), new(C3, 3, Unique, 2),
        new(D3, 25, Heal), new(C3, 3, Unique, 2), new(D3, 20, Heal), new(C3, 3, Unique, 2), new(D3, 20, Heal),
        new(D3, 25, Heal), new(C3, 5, Unique, 3), new(D3, 25, Heal), new(C3, 5, Unique, 3), new(D3, 35, Heal),
        new(D3, 35, Heal), new(C3, 5, Unique, 3), new(D3, 30, Heal), new(C3, 5, Unique, 3), new(D3, 30, Cogs, 40),
        new(C3, 5, Axe + 4), new(D4, 18, Heal), new(C4, 5, Unique, 4), new(D4, 15, Heal), new(C4, 5, Unique, 4),
        new(D4, 18, Heal), new(C4, 5, Unique, 4), new(D4, 15, Heal), new(C4, 5, Unique, 4), new(D4, 15, Heal),
        new(D4, 18, Heal), new(C4, 10, Unique, 5), new(D4, 15, Heal), new(C4, 10, Unique, 5), new(D4, 20, Heal),
        new(D4, 20, Heal), new(C4, 10, Unique, 5), new(D4, 20, Heal), new(C4, 10, Unique, 5), new(D4, 20, Heal),
        new(D4, 25, Heal),
    ];

    /// <summary>
    /// Levels without a row are skipped, which keeps the index within the table. Each row becomes
    /// two gifts, and the last filter drops the second where the row has no extra: level 10 gives
    /// one gift, level 12 gives two of D1 and one Heal.
    /// </summary>
    public static List<GiftData> GenerateGiftItems(World world) =>
    [
        .. world.BattlepassSystem.BattlepassStory.BattlepassModel.LevelRewards.GetUnlockedAndNotCollectedLevels()
            .Where(line => line.Key is BattlepassLineDescription.Premium or BattlepassLineDescription.Elite)
            .SelectMany(line => line.Value
                .Where(level => level >= FirstLevel && level - FirstLevel < Premium.Length)
                .Select(level => line.Key == BattlepassLineDescription.Elite ? GetElite(level) : Premium[level - FirstLevel]))
            .SelectMany(row =>
                new GiftData[] { new() { ItemId = row.Id, Count = row.Count }, new() { ItemId = row.ExtraId, Count = row.ExtraCount } })
            .Where(gift => gift.ItemId is not null),
    ];

    /// <summary>
    /// Elite is double the premium row, except where a case above the last one says otherwise.
    /// Level 12 gives 4 of D1 and 2 Heal. Levels 20, 40 and 60 double the main item but swap the
    /// axe for one pickaxe, numbered 2, 3 and 4. Level 61 gives 35 of D4, where doubling 18 would
    /// give 36. The order matters, as the last case matches any level.
    /// </summary>
    private static Row GetElite(int level) => (level, Premium[level - FirstLevel]) switch
    {
        (20 or 40 or 60, var row) => new(row.Id, 2 * row.Count, Pickaxe + (level / 20 + 1)),
        (39, _) => new(D2, 20, Bolts, 3),
        (59, _) => new(D3, 60, Cogs, 60),
        (61 or 65 or 70, _) => new(D4, 35, Heal, 2),
        (_, var row) => row with { Count = 2 * row.Count, ExtraCount = 2 * row.ExtraCount },
    };

    /// <summary>
    /// A null ExtraId means a single item; ExtraCount then has no effect.
    /// </summary>
    private sealed record Row(string Id, int Count, string? ExtraId = null, int ExtraCount = 1);
}
