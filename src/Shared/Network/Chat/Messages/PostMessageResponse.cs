using ProtoBuf;

namespace Murvel.Shared.Network.Chat;

[ProtoContract]
public sealed class PostMessageResponse : BaseResponseNetMessage
{
    /// <summary>With <see cref="ChatResponseCode.Muted"/>, in Unix seconds.</summary>
    [ProtoMember(1)]
    public long MuteEndTs { get; set; }

    /// <summary>With <see cref="ChatResponseCode.Denied"/>: the reason.</summary>
    [ProtoMember(2)]
    public string? Metadata { get; set; }
}
