/*
 * Replaces the held channels with those of the connection response, then tells the listener.
 */
namespace Murvel.Shared.Network.Chat.MessageHandlers;

/// <summary>A session begins, with nothing of the last one.</summary>
internal sealed class ConnectionHandler(IChatClientInternal client) : BaseHandler<ConnectionResponse>(client)
{
    public override void Execute(ConnectionResponse message)
    {
        Client.SetConnectionInfo(message);
        Client.PublicChannels.Clear();
        Client.PrivateChannels.Clear();
        Client.ResetPrivateChannelsCounters(message.HasPrivateHistory);
        // No flag tells of further pages here, so a full page counts as one: 20 channels at a page
        // size of 20 mean more, 19 mean none.
        UpdatePrivateChannelsList(message.TrackedChannels, message.TrackedChannels.Count >= message.ChannelsPageSize);
        Listener.OnConnectHandler();
    }
}
