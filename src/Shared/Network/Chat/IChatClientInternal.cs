namespace Murvel.Shared.Network.Chat;

/// <summary>The chat client as its message handlers see it.</summary>
internal interface IChatClientInternal
{
    bool HasPrivateHistory { get; }

    IChatLogger Logger { get; }

    IChatListener Listener { get; }

    Dictionary<string, ChatClientChannel> PublicChannels { get; }

    Dictionary<string, ChatClientChannel> PrivateChannels { get; }

    void SetConnectionInfo(ConnectionResponse info);

    void ResetPrivateChannelsCounters(bool hasHistory);

    void UpdatePrivateChannelsCounters(bool hasMoreHistory, int skipDelta);

    /// <summary>Takes the request that an answer belongs to; none if there is none of that kind.</summary>
    T? GetMessageInProcess<T>(uint messageId)
        where T : BaseChatNetMessage;

    void ConfirmPostMessage(bool successful);
}
