using ProtoBuf;

namespace Murvel.Shared.Network.Chat;

/// <summary>What somebody has said. The server fills in everything that tells who, when and where in the channel.</summary>
[ProtoContract]
public sealed class ChatMessage
{
    /// <summary>The first message of a channel is 1, and there are no gaps.</summary>
    [ProtoMember(1)]
    public uint Index { get; set; }

    /// <summary>Unix seconds.</summary>
    [ProtoMember(2)]
    public long Timestamp { get; set; }

    [ProtoMember(3)]
    public ChatChannelType ChannelType { get; set => field = KnownValue.Of(value); }

    [ProtoMember(4)]
    public string? ChannelId { get; set; }

    [ProtoMember(5)]
    public string? ChannelName { get; set; }

    [ProtoMember(6)]
    public string? SenderId { get; set; }

    [ProtoMember(7)]
    public string? SenderName { get; set; }

    [ProtoMember(8)]
    public string? Text { get; set; }

    /// <summary>JSON that the game attaches.</summary>
    [ProtoMember(9)]
    public string? Metadata { get; set; }

    /// <summary>The server itself has sent it.</summary>
    [ProtoMember(10)]
    public bool ServerMessage { get; set; }

    public override string ToString() => $"[{Index}:{Timestamp}({ServerMessage})] {SenderName}({SenderId}): {Text}";
}
