namespace Murvel.Shared.Network.Chat.MessageHandlers;

/// <summary>Applies one kind of message to the client.</summary>
internal abstract class BaseHandler<T>(IChatClientInternal client)
    where T : BaseChatNetMessage
{
    protected IChatClientInternal Client { get; } = client;

    protected IChatLogger Logger { get; } = client.Logger;

    protected IChatListener Listener { get; } = client.Listener;

    public abstract void Execute(T message);

    /// <summary>None for the system's, and for one that isn't held.</summary>
    protected ChatClientChannel? GetChannel(ChatChannelType channelType, string? channelId) => channelType switch
    {
        ChatChannelType.Private => Client.PrivateChannels.GetValueOrDefault(channelId ?? ""),
        ChatChannelType.Public => Client.PublicChannels.GetValueOrDefault(channelId ?? ""),
        _ => null,
    };

    /// <exception cref="KeyNotFoundException">It was left since it was asked about.</exception>
    protected ChatClientChannel GetHeldChannel(ChatChannelType channelType, string? channelId) =>
        GetChannel(channelType, channelId) ?? throw new KeyNotFoundException($"No channel {channelType}/{channelId} is held.");

    /// <summary>Takes over a page of the private channels.</summary>
    protected void UpdatePrivateChannelsList(List<ChannelInfo> infos, bool hasMoreHistory)
    {
        foreach (var info in infos)
        {
            var id = info.ChannelId ?? "";
            if (!Client.PrivateChannels.TryGetValue(id, out var channel))
            {
                Client.PrivateChannels.Add(id, channel = new ChatClientChannel(Logger, ChatChannelType.Private, id));
                Logger.LogInfo("Get private channel with player " + id);
            }

            channel.InitFromInfo(info, Client.HasPrivateHistory);
        }

        Client.UpdatePrivateChannelsCounters(hasMoreHistory, infos.Count);
    }
}
