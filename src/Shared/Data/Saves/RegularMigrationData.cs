/*
 * Saves a single revision number, 0 until something sets it.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Saves;

public sealed class RegularMigrationData
{
    [JsonName("revision")] public int Revision;
}
