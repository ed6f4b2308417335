namespace Murvel.Shared.Network.Chat;

/// <summary>Hears the news of a <see cref="ChatClient"/>, always inside its update.</summary>
public interface IChatListener
{
    /// <summary>A session has begun, with none but the first private channels.</summary>
    void OnConnectHandler();

    void OnDisconnectHandler();

    void OnPublicChannelJoinHandler(ChatClientChannel channel);

    /// <param name="channel">None if it wasn't held any more.</param>
    void OnPublicChannelLeftHandler(ChatClientChannel? channel);

    void OnPublicChannelClientStatusHandler(ChatClientChannel channel, string clientId, bool online);

    void OnPrivateChannelAddHandler(ChatClientChannel channel);

    void OnPrivateChannelsChangeHandler();

    /// <param name="channel">None for a message of the system.</param>
    void OnMessageHandler(ChatClientChannel? channel, ChatMessage message);

    void OnHistoryHandler(ChatClientChannel channel);

    /// <summary>A post was refused until a time, in Unix seconds.</summary>
    void OnMutedHandler(ChatClientChannel channel, long muteEndTs);

    /// <summary>A post was refused; the metadata tells why.</summary>
    void OnDeniedHandler(ChatClientChannel channel, string? metadata);
}
