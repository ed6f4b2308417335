namespace Murvel.Server.Company;

/// <summary>Somebody who is connected to the chat.</summary>
/// <param name="network">Of the caller.</param>
public sealed class ChatPlayer(string uid, ChatSocket socket, string network)
{
    public string Uid => uid;

    public ChatSocket Socket => socket;

    public string Network => network;

    /// <summary>The public ones to which the player listens.</summary>
    public HashSet<string> Channels { get; } = [];
}
