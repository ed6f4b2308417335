/*
 * Saves the revision of one regular migration; RegularMigrationsData keeps these by migration id.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class RegularMigrationData
{
    [JsonName("revision")] public int Revision;
}
