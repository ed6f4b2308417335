using ProtoBuf;

namespace Murvel.Shared.Network.Chat;

/// <summary>The limits of the session, and the first page of the player's private channels.</summary>
[ProtoContract]
public sealed class ConnectionResponse : BaseResponseNetMessage
{
    [ProtoMember(1)]
    public int SenderNameMaxLength { get; set; }

    [ProtoMember(2)]
    public int TextMessageMaxLength { get; set; }

    [ProtoMember(3)]
    public int HistoryPageSize { get; set; }

    [ProtoMember(4)]
    public int ChannelsPageSize { get; set; }

    /// <summary>The server keeps what is said in private channels.</summary>
    [ProtoMember(5)]
    public bool HasPrivateHistory { get; set; }

    [ProtoMember(6)]
    public List<ChannelInfo> TrackedChannels { get; } = [];
}
