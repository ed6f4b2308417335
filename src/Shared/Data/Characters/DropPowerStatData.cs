/*
 * Wraps the drop power of a character as a whole number; StatsData leaves it null where the stat
 * is absent.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class DropPowerStatData
{
    [JsonName("amount")] public int Amount;
}
