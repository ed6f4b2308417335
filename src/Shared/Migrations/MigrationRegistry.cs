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
    };

    private sealed class Unchanged : Migration
    {
        public override void Run(Serialization.RawNode data)
        {
        }
    }
}
