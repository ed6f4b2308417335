using ProtoBuf;

namespace Murvel.Shared.Network.Dialog;

/// <summary>Says who connects; the first message of every connection.</summary>
[ProtoContract]
public sealed class ConnectQueryMessage : BaseMessage
{
    [ProtoMember(3)]
    public uint Version { get; set; }

    /// <summary>The player's id, which others know too.</summary>
    [ProtoMember(4)]
    public string? Token { get; set; }

    /// <summary>The token of the player's session.</summary>
    [ProtoMember(5)]
    public string? Auth { get; set; }
}
