using ProtoBuf;

namespace Murvel.Shared.Network.Dialog;

/// <summary>The server's sign of life.</summary>
[ProtoContract]
public sealed class NetworkPingMessage : BaseMessage
{
    [ProtoMember(3)]
    public long Tick { get; set; }
}
