/*
 * Takes over a further page of private channels if the response answers a request that the client
 * knows, and reports one change for the whole page.
 */
namespace Murvel.Shared.Network.Chat.MessageHandlers;

internal sealed class GetChannelsHandler(IChatClientInternal client) : BaseHandler<GetChannelsResponse>(client)
{
    public override void Execute(GetChannelsResponse message)
    {
        if (Client.GetMessageInProcess<GetChannelsRequest>(message.ResponseTo) is null)
        {
            Logger.LogError("Get GetPrivateChannelsRequest without proper request");
            return;
        }

        UpdatePrivateChannelsList(message.Channels, message.HasMore);
        Listener.OnPrivateChannelsChangeHandler();
    }
}
