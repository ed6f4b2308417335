/*
 * Names the channel that was left, or couldn't be.
 */
using ProtoBuf;

namespace Murvel.Shared.Network.Chat;

[ProtoContract]
public sealed class LeaveChannelResponse : BaseResponseNetMessage
{
    [ProtoMember(1)]
    public ChannelInfo? ChannelInfo { get; set; }
}
