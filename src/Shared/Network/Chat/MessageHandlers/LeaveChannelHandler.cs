/*
 * Drops a channel from the client once the server confirms the leaving, whether or not the player
 * asked for it. A refusal is logged and the channel stays.
 */
namespace Murvel.Shared.Network.Chat.MessageHandlers;

/// <summary>The server may also remove the player without being asked.</summary>
internal sealed class LeaveChannelHandler(IChatClientInternal client) : BaseHandler<LeaveChannelResponse>(client)
{
    public override void Execute(LeaveChannelResponse message)
    {
        if (Client.GetMessageInProcess<LeaveChannelRequest>(message.ResponseTo) is null)
            Logger.LogInfo("Get LeaveChannelResponse without proper request. Possible kicked out by server.");
        if (message.ChannelInfo is not { } info)
            return;

        var id = info.ChannelId ?? "";
        if (message.Code != ChatResponseCode.Ok)
        {
            Logger.LogWarning($"Failed to leave {id}: {message.Code}");
        }
        else if (info.ChannelType == ChatChannelType.Private)
        {
            // Removing an id that isn't held does nothing, yet the listener is still told of a
            // change.
            Client.PrivateChannels.Remove(id);
            Listener.OnPrivateChannelsChangeHandler();
        }
        else if (info.ChannelType == ChatChannelType.Public)
        {
            // The removed channel is handed on, so the listener can still read it after it has
            // gone from the client.
            Client.PublicChannels.Remove(id, out var channel);
            Listener.OnPublicChannelLeftHandler(channel);
        }
    }
}
