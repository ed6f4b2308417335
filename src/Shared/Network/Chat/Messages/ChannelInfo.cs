using ProtoBuf;

namespace Murvel.Shared.Network.Chat;

[ProtoContract]
public sealed class ChannelInfo
{
    [ProtoMember(1)]
    public ChatChannelType ChannelType { get; set => field = KnownValue.Of(value); }

    /// <summary>For a private channel the other player's id.</summary>
    [ProtoMember(2)]
    public string? ChannelId { get; set; }

    /// <summary>For a private channel the other player's name.</summary>
    [ProtoMember(3)]
    public string? ChannelName { get; set; }

    [ProtoMember(4)]
    public int ConcurrentUsers { get; set; }

    [ProtoMember(5)]
    public int UnreadCount { get; set; }

    /// <summary>Of the oldest message that is kept.</summary>
    [ProtoMember(6)]
    public uint FirstMessageIndex { get; set; }

    [ProtoMember(7)]
    public uint LastMessageIndex { get; set; }

    /// <summary>Unix seconds.</summary>
    [ProtoMember(8)]
    public long LastMessageTimestamp { get; set; }
}
