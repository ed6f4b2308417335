using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class RegularMigrationsData
{
    /// <summary>By the id of the regular migration.</summary>
    [JsonName("migrations")] public Dictionary<string, RegularMigrationData> Migrations = [];
}
