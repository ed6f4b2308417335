/*
 * Tells the listener why a post was muted or denied, and confirms the outcome to the client.
 */
namespace Murvel.Shared.Network.Chat.MessageHandlers;

/// <summary>What became of a message that the player posted.</summary>
internal sealed class PostMessageHandler(IChatClientInternal client) : BaseHandler<PostMessageResponse>(client)
{
    public override void Execute(PostMessageResponse message)
    {
        if (Client.GetMessageInProcess<PostMessage>(message.ResponseTo) is not { } request)
        {
            Logger.LogError("Get PostMessageResponse without proper request");
            return;
        }

        if (message.Code != ChatResponseCode.Ok)
            Logger.LogWarning($"Failed no send chat message with error: {message.Code}");
        // The answer doesn't name the channel, so the posted message tells it. If it isn't held
        // any more, the listener isn't called.
        if (request.Message is { } post && GetChannel(post.ChannelType, post.ChannelId) is { } channel)
        {
            if (message.Code == ChatResponseCode.Muted)
                Listener.OnMutedHandler(channel, message.MuteEndTs);
            else if (message.Code == ChatResponseCode.Denied)
                Listener.OnDeniedHandler(channel, message.Metadata);
        }

        // Reached for a refused post too, with false, after the listener has heard of the refusal.
        Client.ConfirmPostMessage(message.Code == ChatResponseCode.Ok);
    }
}
