namespace Murvel.Shared.Network.Chat;

/// <summary>What the game and the chat server have agreed on.</summary>
public static class ChatConstants
{
    public const uint TransportVersion = 2;

    // Senders that are no players.
    public const string AasSenderId = "aas";
    public const string AdminId = "admin";
    public const string AssaultSenderId = "assault";

    public const string AdminName = "Admin";

    /// <summary>The code of a language follows.</summary>
    public const string LanguageChannelIdPrefix = "lang:";

    /// <summary>The uid of a clan follows.</summary>
    public const string AssaultChannelIdPrefix = "pvp:";

    public const string InfoSystemMessage = "info";
    public const string StatusSystemMessage = "status";
    public const string ActionSystemMessage = "action";

    /// <summary>In a text it calls everybody.</summary>
    public const string BroadcastToken = "@all";

    /// <summary>No account may have such an id: its messages would look like those of the service.</summary>
    public static bool IsReserved(string playerId) =>
        playerId.Equals(AasSenderId, StringComparison.OrdinalIgnoreCase) || playerId.Equals(AdminId, StringComparison.OrdinalIgnoreCase)
        || playerId.Equals(AssaultSenderId, StringComparison.OrdinalIgnoreCase);
}
