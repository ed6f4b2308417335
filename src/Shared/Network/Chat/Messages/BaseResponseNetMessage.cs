/*
 * Gives the server's answers their common result code.
 */
using ProtoBuf;

namespace Murvel.Shared.Network.Chat;

[ProtoContract]
[ProtoInclude(101, typeof(ConnectionResponse))]
[ProtoInclude(102, typeof(JoinChannelResponse))]
[ProtoInclude(103, typeof(LeaveChannelResponse))]
[ProtoInclude(104, typeof(GetHistoryResponse))]
[ProtoInclude(105, typeof(MarkAsReadResponse))]
[ProtoInclude(106, typeof(GetChannelsResponse))]
[ProtoInclude(107, typeof(PostMessageResponse))]
public class BaseResponseNetMessage : BaseChatNetMessage
{
    /// <summary>
    /// A number without a name, such as 99, makes the setter throw InvalidDataException, so
    /// handlers see none but the listed codes.
    /// </summary>
    [ProtoMember(1)]
    public ChatResponseCode Code { get; set => field = KnownValue.Of(value); }
}
