using MessagePack;

namespace Murvel.Shared.Network.Clans;

/// <summary>Sent by the leader and passed on to the members.</summary>
[MessagePackObject]
public sealed class ClanWelcomeMessageChanged : ClanRequestBase
{
    [Key(0)] public string? Message;
}
