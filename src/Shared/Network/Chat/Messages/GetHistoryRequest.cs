using ProtoBuf;

namespace Murvel.Shared.Network.Chat;

[ProtoContract]
public sealed class GetHistoryRequest : BaseTargetNetMessage
{
    /// <summary>The newest message of the page that is wanted.</summary>
    [ProtoMember(1)]
    public uint ToMessageIndexInclusive { get; set; }
}
