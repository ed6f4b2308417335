using Murvel.Server.Core;

namespace Murvel.Server.Company;

/// <summary>Somebody who is connected to the chat.</summary>
public sealed class ChatPlayer(Account account, ChatSocket socket)
{
    public string Uid => account.Uid;

    public ChatSocket Socket => socket;

    /// <summary>The public ones to which the player listens.</summary>
    public HashSet<string> Channels { get; } = [];
}
