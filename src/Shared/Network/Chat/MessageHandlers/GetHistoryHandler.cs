namespace Murvel.Shared.Network.Chat.MessageHandlers;

internal sealed class GetHistoryHandler(IChatClientInternal client) : BaseHandler<GetHistoryResponse>(client)
{
    public override void Execute(GetHistoryResponse message)
    {
        if (Client.GetMessageInProcess<GetHistoryRequest>(message.ResponseTo) is not { } request)
            Logger.LogError("Get GetHistoryResponse without proper request");
        else if (GetChannel(request.ChannelType, request.ChannelId) is { } channel) // It may have been left since.
        {
            channel.AddHistoryPage(message.Messages, message.HasMore);
            Listener.OnHistoryHandler(channel);
        }
    }
}
