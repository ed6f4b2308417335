using Murvel.Shared.Network.Chat;
using ProtoBuf;

namespace Murvel.Shared.Network.Dialog;

/// <summary>
/// The root of all messages of a chat connection. The part of a derived class stands in a field of its parent whose number tells
/// the class.
/// </summary>
/// <remarks>
/// Classes that only group others aren't abstract, since the serializer then refuses fields that come before the derived part.
/// </remarks>
[ProtoContract]
[ProtoInclude(46, typeof(NetworkPingMessage))]
[ProtoInclude(47, typeof(ConnectQueryMessage))]
[ProtoInclude(48, typeof(ConnectMessage))]
[ProtoInclude(49, typeof(ErrorMessage))]
[ProtoInclude(PROTO_VACANT_INDEX, typeof(BaseChatNetMessage))]
public class BaseMessage
{
    /// <summary>Left free for the messages of the application.</summary>
    public const int PROTO_VACANT_INDEX = 50;

    /// <summary>The sender numbers its messages.</summary>
    [ProtoMember(1)]
    public uint Id { get; set; }

    /// <summary>The id of the request that this answers, else 0.</summary>
    [ProtoMember(2)]
    public uint ResponseTo { get; set; }
}
