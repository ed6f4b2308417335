/*
 * Brings one member's contribution numbers, the same two that CommitmentData holds, together with
 * the member id.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class CommitmentChangedData
{
    [Key(0)] public string? MemberUid;
    [Key(1)] public int Total;
    [Key(2)] public int ForLastWeek;
}
