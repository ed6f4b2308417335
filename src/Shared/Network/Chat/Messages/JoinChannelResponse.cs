using ProtoBuf;

namespace Murvel.Shared.Network.Chat;

[ProtoContract]
public sealed class JoinChannelResponse : BaseResponseNetMessage
{
    [ProtoMember(1)]
    public ChannelInfo? ChannelInfo { get; set; }

    /// <summary>Who is present in a public channel.</summary>
    [ProtoMember(2)]
    public List<string> ChannelClients { get; } = [];
}
