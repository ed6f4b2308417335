/*
 * Carries a further page of channels and whether more remain.
 */
using ProtoBuf;

namespace Murvel.Shared.Network.Chat;

[ProtoContract]
public sealed class GetChannelsResponse : BaseResponseNetMessage
{
    [ProtoMember(1)]
    public List<ChannelInfo> Channels { get; } = [];

    [ProtoMember(2)]
    public bool HasMore { get; set; }
}
