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
    public const int LastVersion = 83;

    /// <summary>In the order of their versions.</summary>
    public static IEnumerable<Migration> Create()
    {
        Dictionary<int, Migration> steps = CreateSteps();
        return Enumerable.Range(1, LastVersion).Select(version => steps.GetValueOrDefault(version) ?? new Unchanged());
    }

    private static Dictionary<int, Migration> CreateSteps() => new()
    {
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
    };

    private sealed class Unchanged : Migration
    {
        public override void Run(Serialization.RawNode data)
        {
        }
    }
}
