/*
 * Carries a page of a channel's messages; GetHistoryHandler takes the channel from the request.
 */
using ProtoBuf;

namespace Murvel.Shared.Network.Chat;

[ProtoContract]
public sealed class GetHistoryResponse : BaseResponseNetMessage
{
    [ProtoMember(1)]
    public List<ChatMessage> Messages { get; } = [];

    /// <summary>There are older ones.</summary>
    [ProtoMember(2)]
    public bool HasMore { get; set; }
}
