using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>
/// Runs the migrations that a save has not seen yet. A migration's version is its place in the registry, counted from 1;
/// the save remembers the last one under "player" > "data_version" > "version". One save at a time. A migration that fails
/// leaves its tree half changed: the save has to be read again.
/// </summary>
public static class MigrationManager
{
    private static readonly List<(int Version, Migration Migration)> _migrations = Set([], MigrationRegistry.Create());

    /// <summary>Every migration with the data version that it brings a save to, in order.</summary>
    public static IReadOnlyList<(int Version, Migration Migration)> Migrations => _migrations;

    /// <summary>The data version of this build.</summary>
    public static int GetLastVersion() => LastVersion(_migrations);

    /// <exception cref="MigrationDataException">The save is newer than this build; nothing has been changed.</exception>
    public static void Migrate(RawNode data) => Migrate(data, _migrations);

    public static void Migrate(RawNode data, IReadOnlyList<(int Version, Migration Migration)> migrations)
    {
        if (migrations.Count == 0 || data.GetNode("player", noFail: true) is not { } player)
            return;

        var dataVersion = player.GetNode("data_version", noFail: true)
            ?? throw new MigrationDataException("Migration error: the save has no data version");
        int version = dataVersion.GetInt("version");
        int last = LastVersion(migrations);
        if (version > last)
            throw new MigrationDataException($"Migration error: downgrade data version detected (save \"{version}\", app \"{last}\")");
        if (version == last)
            return;

        foreach ((int next, var migration) in migrations)
        {
            if (version < next)
            {
                migration.Run(data);
                version = next;
            }
        }

        dataVersion["version"] = version;
    }

    /// <summary>Adds migrations to an empty registry, in the order of their versions.</summary>
    public static List<(int Version, Migration Migration)> Set(
        List<(int Version, Migration Migration)> list, IEnumerable<Migration> migrations)
    {
        foreach (var migration in migrations)
            list.Add((list.Count + 1, migration));
        return list;
    }

    private static int LastVersion(IReadOnlyList<(int Version, Migration Migration)> migrations) =>
        migrations.Count == 0 ? 0 : migrations[^1].Version;
}
