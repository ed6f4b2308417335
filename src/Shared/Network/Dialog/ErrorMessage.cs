using ProtoBuf;

namespace Murvel.Shared.Network.Dialog;

[ProtoContract]
public sealed class ErrorMessage : BaseMessage
{
    /// <summary>One of <see cref="ErrorCodeValues"/>.</summary>
    [ProtoMember(3)]
    public int Code { get; set; }

    /// <summary>For the client's log.</summary>
    [ProtoMember(4)]
    public string? Message { get; set; }
}
