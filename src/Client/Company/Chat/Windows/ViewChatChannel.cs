/*
 * Fills the message list from one channel at a time. Attach lets go of the previous channel,
 * listens to the new one and draws all its messages; after that, new messages and mutes are
 * appended one by one, and a reload draws everything again. Apart from the channel, the list's
 * movement is watched from construction until Dispose, to tell when the reader gets to the top.
 */
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;
using Murvel.Shared.Network.Chat;

namespace Murvel.Client.Company;

/// <summary>Keeps the list of messages in step with the channel that is shown.</summary>
public sealed class ViewChatChannel
{
    /// <summary>As a part of all that can be scrolled.</summary>
    private const float ScrollToTopThreshold = 0.1f;

    /// <summary>
    /// Ended at each change of channel, whereas the list's subscription lasts until Dispose.
    /// </summary>
    private readonly Subscriptions _ofChannel = new();
    private readonly Subscriptions _ofList = new();
    private readonly ScrollListAdapter _list;
    private readonly GameManager _manager;
    private bool _isOnTop;

    public ViewChatChannel(ScrollListAdapter list, GameManager manager)
    {
        (_list, _manager) = (list, manager);
        _ofList.Add(list, nameof(list.Moved), CheckTop);
    }

    /// <summary>Raised once each time that the reader reaches the oldest message.</summary>
    public event Action? ScrollOnTop;

    /// <summary>The list is drawn anew after it.</summary>
    public event Action? HistoryReceived;

    public ChatChannelViewState? ChannelModel { get; private set; }

    /// <summary>The channel that greets the player, and after which message.</summary>
    public (string ChannelId, uint AfterIndex)? Welcome { get; set; }

    public void Attach(ChatChannelViewState channel)
    {
        // Has to come first: otherwise the old channel would go on adding its messages to this
        // list, and its LockNotify would stay set.
        ReleaseChannelModel();
        (ChannelModel, channel.LockNotify) = (channel, true);
        _ofChannel.Add(channel, nameof(channel.OnReceiveMessage), (ChatMessage message) => _list.InsertOneAtEnd(Dress(message, channel)));
        _ofChannel.Add(channel, nameof(channel.OnReceiveMute), (long end) => _list.InsertOneAtEnd(new ChatMessageViewState(end, _manager)));
        _ofChannel.Add(channel, nameof(channel.HistoryReceived), () => HistoryReceived?.Invoke());
        // A reload leaves the reader in place, unless the list was empty and there was no place to
        // keep.
        _ofChannel.Add(channel, nameof(channel.OnReloadMessages), () => Redraw(channel, toEnd: _list.Data.Count == 0));
        Redraw(channel, toEnd: true);
    }

    public void ReleaseChannelModel()
    {
        // Does no harm when no channel is attached, so Attach and Dispose can both call it freely.
        _ofChannel.End();
        ChannelModel?.LockNotify = false;
        ChannelModel = null;
    }

    public void Dispose()
    {
        ReleaseChannelModel();
        _ofList.End();
    }

    private ChatMessageViewState Dress(ChatMessage message, ChatChannelViewState channel) => new(message, channel, _manager);

    /// <summary>
    /// Welcome is read here, so a change to it shows only at the next redraw.
    /// </summary>
    private void Redraw(ChatChannelViewState channel, bool toEnd)
    {
        // A copy, so that the greeting isn't put among the channel's own messages.
        var messages = channel.Channel.Messages.ToList();
        if (Welcome is var (channelId, after) && channelId == channel.ChannelId)
        {
            // With indexes 3, 5 and 8 and a greeting after 5, the last match is at 1 and the
            // greeting goes to 2, before 8. If nothing matches, -1 becomes 0 and it goes to the
            // top.
            var place = messages.FindLastIndex(message => message.Index <= after) + 1;
            messages.Insert(place, new ChatMessage { ChannelType = ChatChannelType.System, Text = "ui_chat_welcome_message" });
        }

        _list.SetItems(messages.Select(message => Dress(message, channel)), toEnd);
    }

    private void CheckTop()
    {
        // The position is 1 at the top: 0.95 leaves 0.05, which counts as the top, and 0.8
        // doesn't. Only a change is acted on, so small moves near the top raise nothing more.
        var isOnTop = 1 - _list.NormalizedPosition.Y < ScrollToTopThreshold;
        if (isOnTop == _isOnTop)
            return;

        _isOnTop = isOnTop;
        if (isOnTop)
            ScrollOnTop?.Invoke();
    }
}
