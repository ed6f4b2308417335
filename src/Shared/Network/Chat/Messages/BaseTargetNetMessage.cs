/*
 * Names the channel for the requests to join, leave, fetch history and mark as read.
 */
using ProtoBuf;

namespace Murvel.Shared.Network.Chat;

/// <summary>A request about one channel.</summary>
[ProtoContract]
[ProtoInclude(101, typeof(JoinChannelRequest))]
[ProtoInclude(102, typeof(LeaveChannelRequest))]
[ProtoInclude(103, typeof(GetHistoryRequest))]
[ProtoInclude(104, typeof(MarkAsReadRequest))]
public class BaseTargetNetMessage : BaseChatNetMessage
{
    /// <summary>
    /// The setter throws InvalidDataException for a number that ChatChannelType doesn't list.
    /// </summary>
    [ProtoMember(1)]
    public ChatChannelType ChannelType { get; set => field = KnownValue.Of(value); }

    [ProtoMember(2)]
    public string? ChannelId { get; set; }

    [ProtoMember(3)]
    public string? ChannelName { get; set; }
}
