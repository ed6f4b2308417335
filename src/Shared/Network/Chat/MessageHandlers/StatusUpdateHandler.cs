/*
 * Records who comes to or goes from a held public channel, then tells the listener; updates for
 * other channels or without a client id are dropped silently.
 */
namespace Murvel.Shared.Network.Chat.MessageHandlers;

internal sealed class StatusUpdateHandler(IChatClientInternal client) : BaseHandler<ClientStatusUpdate>(client)
{
    public override void Execute(ClientStatusUpdate message)
    {
        if (GetChannel(ChatChannelType.Public, message.ChannelId) is not { } channel || message.ClientId is not { } clientId)
            return;

        channel.UpdateClientStatus(clientId, message.IsOnline);
        Listener.OnPublicChannelClientStatusHandler(channel, clientId, message.IsOnline);
    }
}
