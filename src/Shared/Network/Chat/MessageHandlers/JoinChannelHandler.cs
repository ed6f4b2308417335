/*
 * Puts a joined channel among the client's public or private ones and tells the listener. Public
 * joins also bring the list of who is present. The response itself carries the channel, so one
 * without a request is handled like any other.
 */
namespace Murvel.Shared.Network.Chat.MessageHandlers;

/// <summary>The server may also let the player join without being asked.</summary>
internal sealed class JoinChannelHandler(IChatClientInternal client) : BaseHandler<JoinChannelResponse>(client)
{
    public override void Execute(JoinChannelResponse message)
    {
        if (Client.GetMessageInProcess<JoinChannelRequest>(message.ResponseTo) is null)
            Logger.LogInfo("Get JoinChannelResponse without proper request. Possible joined by server.");
        if (message.ChannelInfo is not { } info)
            return;

        // A refused join changes nothing. An accepted one for a system channel matches no branch
        // and is passed over.
        if (message.Code != ChatResponseCode.Ok)
            Logger.LogWarning($"Failed to join {info.ChannelType}/{info.ChannelId}: {message.Code}");
        else if (info.ChannelType == ChatChannelType.Private)
            Track(info);
        else if (info.ChannelType == ChatChannelType.Public)
            Join(info, message.ChannelClients);
    }

    private void Join(ChannelInfo info, List<string> clients)
    {
        var id = info.ChannelId ?? "";
        // A channel that is held already stays as it is except for its online clients, which are
        // set anew; the listener is told of the join either way.
        if (!Client.PublicChannels.TryGetValue(id, out var channel))
        {
            Client.PublicChannels.Add(id, channel = new ChatClientChannel(Logger, ChatChannelType.Public, id));
            channel.InitFromInfo(info, hasHistory: true);
        }

        channel.SetOnlineClients(clients);
        Listener.OnPublicChannelJoinHandler(channel);
    }

    private void Track(ChannelInfo info)
    {
        var id = info.ChannelId ?? "";
        // The channel may be known already, for instance because a message opened it. Then it only
        // gets a name if it has none, and the listener isn't called.
        if (Client.PrivateChannels.TryGetValue(id, out var known))
        {
            if (known.ChannelName.Length == 0)
                known.UpdateChannelName(info.ChannelName);
            return;
        }

        var channel = new ChatClientChannel(Logger, ChatChannelType.Private, id);
        channel.InitFromInfo(info, Client.HasPrivateHistory);
        Client.PrivateChannels.Add(id, channel);
        Logger.LogInfo("Create private channel with player " + id);
        Listener.OnPrivateChannelAddHandler(channel);
    }
}
