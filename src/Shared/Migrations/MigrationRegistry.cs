/*
 * Lists the migrations so that each one's place in the sequence equals its data version.
 * CreateSteps maps versions to migrations, and Create walks from 1 to LastVersion and fills a
 * version without a step with Unchanged. MigrationManager then numbers what it gets by position
 * alone, so a missing or extra element would shift the version of every later migration.
 */
using Murvel.Shared.Migrations.Migration57;
using Murvel.Shared.Migrations.Migration59;
using Murvel.Shared.Migrations.Migration64;
using Murvel.Shared.Migrations.Migration65;
using Murvel.Shared.Migrations.Migration74;
using Murvel.Shared.Migrations.Migration77;
using Murvel.Shared.Migrations.Migration83;

namespace Murvel.Shared.Migrations;

/// <summary>All migrations by the data version that they bring a save to.</summary>
internal static class MigrationRegistry
{
    /// <summary>
    /// Raise this together with a new entry in CreateSteps. An entry above this number is never
    /// reached. A number raised without its entry yields Unchanged, and saves that have passed it
    /// will not run a step that is added there later.
    /// </summary>
    public const int LastVersion = 83;

    /// <summary>In the order of their versions.</summary>
    public static IEnumerable<Migration> Create()
    {
        Dictionary<int, Migration> steps = CreateSteps();
        // The range sets the order, not the dictionary. The sequence is lazy: walking it again
        // gives the same step objects but a new Unchanged for each gap, and MigrationManager walks
        // it once to fill its list.
        return Enumerable.Range(1, LastVersion).Select(version => steps.GetValueOrDefault(version) ?? new Unchanged());
    }

    /// <summary>
    /// The entries may stand in any order, as they are looked up by number; here 5 to 56 follow 83.
    /// The number in brackets is what counts, not the one in the class name. Writing the same
    /// number twice raises no error: the later entry replaces the earlier one without notice, so
    /// check that a new number is free. Version 29 is the only one up to 83 without an entry.
    /// </summary>
    private static Dictionary<int, Migration> CreateSteps() => new()
    {
        [1] = new Migration1_Origin(),
        [2] = new Migration2_HomeV2(),
        [3] = new Migration3_Ftue2(),
        [4] = new Migration4_OldSessionCleanup(),
        [57] = new Migration57_MassMigrationNewEconomy10(),
        [58] = new Migration58_MassPostMigrationNewEconomy10(),
        [59] = new Migration59_MigrationNewEconomy11(),
        [60] = new Migration60_OverridePetRating(),
        [61] = new Migration61_TeleportConstructions(),
        [62] = new Migration62_PetBehaviours(),
        [63] = new Migration63_CodexDnaRescale(),
        [64] = new Migration64_MigrationNewEconomy14(),
        [65] = new Migration65_GlobalInstanceIds(),
        [66] = new Migration66_QuestSystem(),
        [67] = new Migration67_Buildings(),
        [68] = new Migration68_QuestSystem(),
        [69] = new Migration69_QuestSystem(),
        [70] = new Migration70_FogOfWar(),
        [71] = new Migration71_Storages(),
        [72] = new Migration72_FieldForestGeoblocker(),
        [73] = new Migration73_QuestSystem(),
        [74] = new Migration74_MigrationNewEconomy20(),
        [75] = new Migration75_QuestSystem(),
        [76] = new Migration76_UidHistoryCleanup(),
        [77] = new Migration77_BaseManagementRework(),
        [78] = new Migration78_QuestSystem(),
        [79] = new Migration79_DnaPodOrdersRescale(),
        [80] = new Migration80_HomeResourcesAndMobs(),
        [81] = new Migration81_RemoveT1ConstructionState(),
        [82] = new Migration82_QuestlineT1Rework(),
        [83] = new Migration83_HomeLocationRework(),
        [5] = new Migration5_StorageReduceInventorySize(),
        [6] = new Migration6_HomeNests(),
        [7] = new Migration7_QuestIncubator(),
        [8] = new Migration8_HomeIdleScrap(),
        [9] = new Migration9_QuestNexus(),
        [10] = new Migration10_AutoRepeat(),
        [11] = new Migration11_NexusTree(),
        [12] = new Migration12_Ftue3(),
        [13] = new Migration13_UniversalWorkbenchRenaming(),
        [14] = new Migration14_MassMigrationNewEconomy06(),
        [15] = new Migration15_HomeIdleStone(),
        [16] = new Migration16_Customization(),
        [17] = new Migration17_HomeResourcesAndBuilder(),
        [18] = new Migration18_PlayerHealth(),
        [19] = new Migration19_Ftue4(),
        [20] = new Migration20_EquipbenchRenaming(),
        [21] = new Migration21_HomeIdlesAndResourceObjects(),
        [22] = new Migration22_Afk2(),
        [23] = new Migration23_Bow0Murdice2(),
        [24] = new Migration24_Evo2PlusTechnologies(),
        [25] = new Migration25_NewEconomyWorkbenches(),
        [26] = new Migration26_Ftue5(),
        [27] = new Migration27_RepairBrokenBrokableItems(),
        [28] = new Migration28_Evo2PlusTechnologiesAgain(),
        [30] = new Migration30_Ftue6(),
        [31] = new Migration31_Ftue6Subject90(),
        [32] = new Migration32_ArenaJailBreakers(),
        [33] = new Migration33_Ftue7(),
        [34] = new Migration34_ClothCraftQueues(),
        [35] = new Migration35_Warehouses(),
        [36] = new Migration36_PlayerCompartments(),
        [37] = new Migration37_Ftue8(),
        [38] = new Migration38_Home11(),
        [39] = new Migration39_CraftQueuesBack(),
        [40] = new Migration40_CharacterLoot(),
        [41] = new Migration41_ResourceObjectDurability(),
        [42] = new Migration42_AutoRepeatableCraftQueues(),
        [43] = new Migration43_Ftue9(),
        [44] = new Migration44_MurPointsAndRank(),
        [45] = new Migration45_QuestInvasion(),
        [46] = new Migration46_Murdice3CraftQueues(),
        [47] = new Migration47_Home12(),
        [48] = new Migration48_CustomizationShiny(),
        [49] = new Migration49_Ftue10(),
        [50] = new Migration50_RepairWorkbench(),
        [51] = new Migration51_CodexStatistics(),
        [52] = new Migration52_Backpack2InCraftQueue(),
        [53] = new Migration53_CanyonEntranceCollection(),
        [54] = new Migration54_AggressiveBots(),
        [55] = new Migration55_HomeIdles3(),
        [56] = new Migration56_HomeRotatedIdleFurnitures(),
    };

    /// <summary>
    /// Holds the place of a version that has no step. Without it, the migration for version 30
    /// would come 29th and be numbered 29, and so on up to the end.
    /// </summary>
    private sealed class Unchanged : Migration
    {
        /// <summary>
        /// Does nothing on purpose, yet the save still moves on: a save at version 28 passes
        /// through here as 29 and goes on to the migration for 30.
        /// </summary>
        public override void Run(Serialization.RawNode data)
        {
        }
    }
}
