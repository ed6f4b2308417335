/*
 * Answers the connect query: IsOK moves a waiting NetworkClient to Connected, or to Error if
 * false.
 */
using ProtoBuf;

namespace Murvel.Shared.Network.Dialog;

[ProtoContract]
public sealed class ConnectMessage : BaseMessage
{
    [ProtoMember(3)]
    public bool IsOK { get; set; }
}
