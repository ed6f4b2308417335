using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

/// <summary>What a member has contributed.</summary>
[MessagePackObject]
public sealed class CommitmentData
{
    [Key(0)] public int Total;
    [Key(1)] public int ForLastWeek;
}
