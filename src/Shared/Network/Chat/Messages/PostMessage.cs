using ProtoBuf;

namespace Murvel.Shared.Network.Chat;

/// <summary>A message that the client posts, or that somebody has posted.</summary>
[ProtoContract]
public sealed class PostMessage : BaseChatNetMessage
{
    [ProtoMember(1)]
    public ChatMessage? Message { get; set; }
}
