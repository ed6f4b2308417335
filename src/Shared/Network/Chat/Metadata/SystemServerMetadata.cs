namespace Murvel.Shared.Network.Chat;

/// <summary>What the server's status message tells.</summary>
public sealed class SystemServerMetadata
{
    public bool Moderator { get; set; }
}
