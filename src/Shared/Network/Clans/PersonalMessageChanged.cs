using MessagePack;

namespace Murvel.Shared.Network.Clans;

/// <summary>Sent by a member and passed on to the others.</summary>
[MessagePackObject]
public sealed class PersonalMessageChanged : ClanRequestBase
{
    [Key(0)] public string? MemberUid;
    [Key(1)] public string? Message;
}
