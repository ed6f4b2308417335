/*
 * Brings the record of an ended assault, with damage and stolen resources.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.PvP;

[MessagePackObject]
public sealed class AssaultFinished
{
    [Key(0)] public AssaultRecordPvPData? AssaultRecord;
}
