/*
 * Checks how the manager chooses which migrations to run, using a small registry of its own
 * instead of the real chain. Three steps write their numbers into a shared list, so a test can
 * compare both the order of the runs and the resulting save. Only the last test looks at the real
 * registry.
 */
using Murvel.Shared.Migrations;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Migrations;

public class MigrationManagerTests
{
    private readonly List<(int Version, Migration Migration)> _registry;
    private readonly List<int> _runs = [];

    public MigrationManagerTests() =>
        _registry = MigrationManager.Set([], [new Step(_runs, 1), new Step(_runs, 2), new Step(_runs, 3)]);

    /// <summary>
    /// Version 1 leaves steps 2 and 3 to run, and a missing version counts as none seen, so all
    /// three run. A version held as text is understood and stays text when nothing runs. A save
    /// without a player is left as it is.
    /// </summary>
    [Theory]
    [InlineData("""{"player":{"data_version":{"version":1,"build_number":7}}}""", """{"player":{"data_version":{"version":3,"build_number":7}}}""", 2, 3)]
    [InlineData("""{"player":{"data_version":{}}}""", """{"player":{"data_version":{"version":3}}}""", 1, 2, 3)]
    [InlineData("""{"player":{"data_version":{"version":"3"}}}""", """{"player":{"data_version":{"version":"3"}}}""")]
    [InlineData("""{"other":1}""", """{"other":1}""")]
    public void RunsWhatTheSaveHasNotSeen(string before, string after, params int[] runs)
    {
        RawNode save = JSONUtil.ReadJsonUnwrap(before);

        MigrationManager.Migrate(save, _registry);

        Assert.Equal(runs, _runs);
        Assert.Equal(after, JSONUtil.ToJsonText(save, minify: true));
    }

    [Fact]
    public void RefusesASaveOfANewerGame()
    {
        RawNode save = JSONUtil.ReadJsonUnwrap("""{"player":{"data_version":{"version":4}}}""");

        var error = Assert.Throws<MigrationDataException>(() => MigrationManager.Migrate(save, _registry));

        Assert.Equal("Migration error: downgrade data version detected (save \"4\", app \"3\")", error.Message);
        // The refusal has to come before the first step, so that a save from a newer game is not
        // half changed.
        Assert.Empty(_runs);
    }

    [Fact]
    public void EveryMigrationStandsAtThePlaceOfItsVersion()
    {
        Assert.Equal(83, MigrationManager.GetLastVersion());
        // The class name has to carry the number of its place, so a migration inserted or swapped
        // by mistake shows up here.
        Assert.All(MigrationManager.Migrations, step => Assert.StartsWith($"Migration{step.Version}_", step.Migration.GetType().Name));
    }

    private sealed class Step(List<int> runs, int version) : Migration
    {
        public override void Run(RawNode data) => runs.Add(version);
    }
}
