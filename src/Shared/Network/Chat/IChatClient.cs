using Murvel.Shared.Network.Dialog;

namespace Murvel.Shared.Network.Chat;

/// <summary>The chat as the game uses it. Nothing here waits: answers come to the <see cref="IChatListener"/>.</summary>
public interface IChatClient
{
    NetworkClientState State { get; }

    IReadOnlyDictionary<string, ChatClientChannel> PublicChannels { get; }

    /// <summary>By the other player's id.</summary>
    IReadOnlyDictionary<string, ChatClientChannel> PrivateChannels { get; }

    bool HasPrivateChannelsToDownload { get; }

    /// <summary>Characters; 0 before the first session.</summary>
    int TextMessageMaxLength { get; }

    /// <inheritdoc cref="TextMessageMaxLength"/>
    int SenderNameMaxLength { get; }

    void Start(ConnectionSettings settings);

    /// <summary>To be called once a frame.</summary>
    void Update();

    void Release();

    void JoinPublicChannel(string? channelId);

    void LeavePublicChannel(string? channelId);

    void TrackPrivateChannel(string? addresseeId, string? addresseeName);

    void ForgetPrivateChannel(string addresseeId);

    /// <param name="onSend">Told whether the server has taken the message. Until then no other can be sent with one.</param>
    /// <returns>False if an earlier message isn't confirmed yet.</returns>
    bool SendMessage(ChatClientChannel channel, string userName, string text, string? metadata, Action<bool>? onSend);

    /// <inheritdoc cref="SendMessage(ChatClientChannel, string, string, string?, Action{bool}?)"/>
    bool SendMessage(string addresseeId, string addresseeName, string userName, string text, string? metadata, Action<bool>? onSend);

    /// <inheritdoc cref="SendMessage(ChatClientChannel, string, string, string?, Action{bool}?)"/>
    bool SendSystemMessage(string userName, string text, string? metadata, Action<bool>? onSend);

    /// <summary>Asks for the messages before those that are known.</summary>
    void GetHistory(ChatClientChannel channel);

    void MarkAsRead(ChatClientChannel channel);

    /// <summary>Asks for the next page of private channels.</summary>
    void GetPrivateChannels();
}
