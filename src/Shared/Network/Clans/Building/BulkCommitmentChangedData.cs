/*
 * Brings contribution changes of several members in one message, as two independent sets of pairs;
 * either may be null.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class BulkCommitmentChangedData
{
    /// <summary>By member id.</summary>
    [Key(0)] public IEnumerable<KeyValuePair<string, int>>? ByMemberValues;

    /// <summary>By member id.</summary>
    [Key(1)] public IEnumerable<KeyValuePair<string, CommitmentData>>? ByMemberUid;
}
