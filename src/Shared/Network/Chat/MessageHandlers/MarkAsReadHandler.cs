/*
 * Resets a private channel's unread count once the server has confirmed the request to mark it as
 * read.
 */
namespace Murvel.Shared.Network.Chat.MessageHandlers;

internal sealed class MarkAsReadHandler(IChatClientInternal client) : BaseHandler<MarkAsReadResponse>(client)
{
    public override void Execute(MarkAsReadResponse message)
    {
        if (Client.GetMessageInProcess<MarkAsReadRequest>(message.ResponseTo) is not { } request)
        {
            Logger.LogInfo("Get MarkAsReadResponse without proper request. Possible kicked out by server.");
        }
        else if (message.Code != ChatResponseCode.Ok)
        {
            Logger.LogWarning($"Failed to markAsRead {request.ChannelId}: {message.Code}");
        }
        else
        {
            // The response names no channel, so the id comes from the request. It throws if that
            // channel is no longer held.
            GetHeldChannel(ChatChannelType.Private, request.ChannelId).ResetUnreadCount();
            Listener.OnPrivateChannelsChangeHandler();
        }
    }
}
