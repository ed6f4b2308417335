/*
 * Adds a page of messages to the channel whose history was asked for.
 */
namespace Murvel.Shared.Network.Chat.MessageHandlers;

internal sealed class GetHistoryHandler(IChatClientInternal client) : BaseHandler<GetHistoryResponse>(client)
{
    public override void Execute(GetHistoryResponse message)
    {
        if (Client.GetMessageInProcess<GetHistoryRequest>(message.ResponseTo) is not { } request)
        {
            Logger.LogError("Get GetHistoryResponse without proper request");
            return;
        }

        // The channel comes from the request. If it was left meanwhile this throws, and
        // MessageProcessor logs the error.
        var channel = GetHeldChannel(request.ChannelType, request.ChannelId);
        channel.AddHistoryPage(message.Messages, message.HasMore);
        Listener.OnHistoryHandler(channel);
    }
}
