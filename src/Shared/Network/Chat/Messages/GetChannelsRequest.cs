/*
 * Asks for a further page of the channels of one type; GetChannelsHandler takes the answer.
 */
using ProtoBuf;

namespace Murvel.Shared.Network.Chat;

[ProtoContract]
public sealed class GetChannelsRequest : BaseChatNetMessage
{
    [ProtoMember(1)]
    public ChatChannelType ChannelType { get; set => field = KnownValue.Of(value); }

    /// <summary>How many the client has already.</summary>
    [ProtoMember(2)]
    public int FromChannelIndex { get; set; }
}
