/*
 * Sorts the server's messages by type and passes each to the handler made for that type. The
 * handlers are created once and share one client, so the channels that one of them adds or removes
 * are what the next one sees. ConvertMessage is the way in and Dispatch picks the handler, which
 * changes the client and calls the listener.
 */
using Murvel.Shared.Network.Chat.MessageHandlers;
using Murvel.Shared.Network.Dialog;

namespace Murvel.Shared.Network.Chat;

/// <summary>Brings each message of the server to its handler. One that fails is forgotten, and the next ones are handled as usual.</summary>
internal sealed class MessageProcessor(IChatClientInternal client) : IClientMessageProcessor
{
    private readonly IncomingMessageHandler _incomingMessageHandler = new(client);
    private readonly PostMessageHandler _postMessageHandler = new(client);
    private readonly ConnectionHandler _connectionHandler = new(client);
    private readonly JoinChannelHandler _joinChannelHandler = new(client);
    private readonly LeaveChannelHandler _leaveChannelHandler = new(client);
    private readonly MarkAsReadHandler _markAsReadHandler = new(client);
    private readonly GetHistoryHandler _getHistoryHandler = new(client);
    private readonly GetChannelsHandler _getChannelsHandler = new(client);
    private readonly StatusUpdateHandler _statusUpdateHandler = new(client);

    /// <summary>
    /// Exceptions of the handlers, and those of the listener they call, end here in the log.
    /// Nothing is rolled back: what a handler had changed before it threw stays changed.
    /// </summary>
    public void ConvertMessage(BaseMessage message)
    {
        try
        {
            Dispatch(message);
        }
        catch (Exception e)
        {
            client.Logger.LogError(e, "Failed to process incoming chat message");
        }
    }

    private void Dispatch(BaseMessage message)
    {
        switch (message)
        {
            case NetworkPingMessage: // It wants no answer.
                break;
            // This type travels both ways. Coming in, it is something said in a channel; the
            // result of the player's own post comes as a PostMessageResponse.
            case PostMessage post:
                _incomingMessageHandler.Execute(post);
                break;
            case PostMessageResponse answer:
                _postMessageHandler.Execute(answer);
                break;
            case ConnectionResponse answer:
                _connectionHandler.Execute(answer);
                break;
            case JoinChannelResponse answer:
                _joinChannelHandler.Execute(answer);
                break;
            case LeaveChannelResponse answer:
                _leaveChannelHandler.Execute(answer);
                break;
            case MarkAsReadResponse answer:
                _markAsReadHandler.Execute(answer);
                break;
            case GetHistoryResponse answer:
                _getHistoryHandler.Execute(answer);
                break;
            case GetChannelsResponse answer:
                _getChannelsHandler.Execute(answer);
                break;
            case ClientStatusUpdate update:
                _statusUpdateHandler.Execute(update);
                break;
            default:
                // Types that only the client sends, such as GetHistoryRequest, end here as well.
                // ConvertMessage catches this and logs it.
                throw new InvalidDataException($"Unknown message type: {message.GetType().FullName}");
        }
    }
}
