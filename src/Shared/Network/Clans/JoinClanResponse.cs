using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class JoinClanResponse : ClanResponseBase
{
    [Key(1)] public string? RequestId;

    /// <summary>When the request to join lapses.</summary>
    [Key(2)] public double EndTs;
}
