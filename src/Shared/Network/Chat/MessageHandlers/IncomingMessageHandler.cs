/*
 * Sorts what was said by channel type. A system message goes straight to the listener, a private
 * one opens its channel if none is held, and a public one counts only in a channel that is held.
 * In a channel, AddMessage has the last word.
 */
namespace Murvel.Shared.Network.Chat.MessageHandlers;

/// <summary>Somebody has said something.</summary>
internal sealed class IncomingMessageHandler(IChatClientInternal client) : BaseHandler<PostMessage>(client)
{
    public override void Execute(PostMessage message)
    {
        if (message.Message is not { } said)
            return;

        var id = said.ChannelId ?? "";
        switch (said.ChannelType)
        {
            case ChatChannelType.System:
                Listener.OnMessageHandler(null, said);
                break;
            case ChatChannelType.Private:
                Add(GetChannel(said.ChannelType, id) ?? Join(id, said), said);
                break;
            case ChatChannelType.Public when GetChannel(said.ChannelType, id) is { } channel:
                Add(channel, said);
                break;
            default:
                Logger.LogWarning("Incoming message from unsubscribed public channel " + id);
                break;
        }
    }

    /// <summary>
    /// The listener hears nothing of a message for which AddMessage returns false.
    /// </summary>
    private void Add(ChatClientChannel channel, ChatMessage message)
    {
        if (channel.AddMessage(message))
            Listener.OnMessageHandler(channel, message);
    }

    /// <summary>
    /// The channel is announced before Execute adds the message to it, so the listener knows the
    /// channel by the time it hears the message.
    /// </summary>
    private ChatClientChannel Join(string id, ChatMessage message)
    {
        var channel = new ChatClientChannel(Logger, ChatChannelType.Private, id);
        channel.InitFromMessage(message, Client.HasPrivateHistory);
        Client.PrivateChannels.Add(id, channel);
        Logger.LogInfo("Join private channel with player " + id);
        Listener.OnPrivateChannelAddHandler(channel);
        return channel;
    }
}
