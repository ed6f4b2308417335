namespace Murvel.Shared.Network.Chat;

/// <summary>What a client may attach to a public message.</summary>
public sealed class PublicClientMetadata
{
    public bool Moderator { get; set; }

    public bool Broadcast { get; set; }

    public List<string> Mentions { get; set => field = value ?? []; } = [];
}
