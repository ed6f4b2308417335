using ProtoBuf;

namespace Murvel.Shared.Network.Chat;

/// <summary>Somebody has joined or left a public channel.</summary>
[ProtoContract]
public sealed class ClientStatusUpdate : BaseChatNetMessage
{
    [ProtoMember(1)]
    public string? ChannelId { get; set; }

    [ProtoMember(2)]
    public string? ClientId { get; set; }

    [ProtoMember(3)]
    public bool IsOnline { get; set; }
}
