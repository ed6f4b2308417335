/*
 * Turns the chat client's callbacks into view states and events for the windows. Two dictionaries
 * keyed by channel id hold the states: joins fill the public one, while Track fills the private
 * one from the client's own list. A connection empties both and starts the joins again. Messages,
 * history and mutes find their state through FindViewState, and a channel without a state is
 * ignored. Changes to the private talks end in UpdatePrivateChannelsOrder, which rebuilds the
 * sorted list that the windows read.
 */
using System.Globalization;
using Murvel.Shared.Network.Chat;

namespace Murvel.Client.Company;

/// <content>What comes over the line.</content>
public sealed partial class ChatManager : IChatListener
{
    private const string DeniedByCensor = "censor";

    public void OnConnectHandler()
    {
        // The channels of the last session are gone with it.
        foreach (var channel in _publicChannels.Values)
            channel.OnPropertiesChange -= OnChannelPropertiesChangeHandler;
        // Must come before the joins: TryToJoinClanChannel returns early while a state with the
        // present clan's id is held, so the new session would not join it.
        _publicChannels.Clear();
        TryToJoinLangChannel();
        TryToJoinClanChannel();
        _privateChannels.Clear();
        _arePrivateChannelsRequested = false;
        OnPrivateChannelsChangeHandler();
    }

    public void OnDisconnectHandler() => TryToReconnect();

    public void OnPublicChannelJoinHandler(ChatClientChannel channel)
    {
        if (CreateViewState(channel) is { } joined)
        {
            joined.OnPropertiesChange += OnChannelPropertiesChangeHandler;
            _publicChannels[channel.ChannelId] = joined;
            OnChannelJoined?.Invoke(joined);
        }

        RecalculateGlobalNotify();
    }

    /// <summary>
    /// When LeaveChannel asked for this, the state is already out of the dictionary, so only the
    /// overall mark is worked out again.
    /// </summary>
    public void OnPublicChannelLeftHandler(ChatClientChannel? channel) => RecalculateGlobalNotify();

    public void OnPublicChannelClientStatusHandler(ChatClientChannel channel, string clientId, bool online)
    {
        // No window shows who listens.
    }

    public void OnPrivateChannelAddHandler(ChatClientChannel channel)
    {
        Track(channel);
        UpdatePrivateChannelsOrder();
    }

    public void OnPrivateChannelsChangeHandler()
    {
        var tracked = _client!.PrivateChannels;
        foreach (var channel in tracked.Values.Where(channel => !_privateChannels.ContainsKey(channel.ChannelId)))
            Track(channel);
        // The ids are copied first, because removing entries while enumerating the keys would
        // fail.
        foreach (var id in _privateChannels.Keys.Where(id => !tracked.ContainsKey(id)).ToList())
            _privateChannels.Remove(id);
        RecalculateGlobalNotify();
        UpdatePrivateChannelsOrder();
    }

    public void OnMessageHandler(ChatClientChannel? channel, ChatMessage message)
    {
        if (channel is null)
        {
            if (message is { Text: ChatConstants.StatusSystemMessage, Metadata.Length: > 0 })
                IsModerator = ChatMessageParser.ParseSystemServerMetadataJson(message.Metadata).Moderator;
            return;
        }

        // A message for a channel without a state is dropped before any event is raised.
        if (FindViewState(channel) is not { } heard)
            return;

        heard.AddNewMessage(message);
        if (heard.LockNotify)
            MarkAsRead(heard);
        OnNewChatMessage?.Invoke(message);
        // Sorting is needed only if the talk isn't first already: with A before B, a message in B
        // sorts again and one in A doesn't.
        if (heard is PrivateChatChannelViewState && PrivateChannels is [var first, ..] && first != heard)
            UpdatePrivateChannelsOrder();
    }

    public void OnHistoryHandler(ChatClientChannel channel) => FindViewState(channel)?.OnReceiveHistory();

    public void OnMutedHandler(ChatClientChannel channel, long muteEndTs) => FindViewState(channel)?.NotifyMute(muteEndTs);

    public void OnDeniedHandler(ChatClientChannel channel, string? metadata)
    {
        // "censor:1700" mutes until 1700 and "censor:x" passes 0, while "censor" alone has no
        // second part and is ignored.
        if (metadata?.Split(':') is [DeniedByCensor, var end, ..])
            OnMutedHandler(channel, long.TryParse(end, CultureInfo.InvariantCulture, out var muteEndTs) ? muteEndTs : 0);
    }

    private ChatChannelViewState? FindViewState(ChatClientChannel channel) => channel.ChannelType == ChatChannelType.Private
        ? _privateChannels.GetValueOrDefault(channel.ChannelId)
        : _publicChannels.GetValueOrDefault(channel.ChannelId);

    /// <summary>None for a channel that no window shows.</summary>
    private ChatChannelViewState? CreateViewState(ChatClientChannel channel)
    {
        var (id, leader) = (channel.ChannelId, Manager.ClanManager.MyClan?.Owner?.Uid);
        // The check for an empty clan id stands before the clan comparisons, so until the clan is
        // known only language channels get a state.
        return id.StartsWith(ChatConstants.LanguageChannelIdPrefix, StringComparison.Ordinal) ? new LanguageChatChannelViewState(channel, false)
            : ClanUid.Length == 0 ? null
            : id == ClanUid ? new ClanSocialChatChannelViewState(channel, false) { ClanLeaderId = leader }
            : id == ChatConstants.AssaultChannelIdPrefix + ClanUid ? new ClanPvpChatChannelViewState(channel, false) { ClanLeaderId = leader }
            : null;
    }

    private void Track(ChatClientChannel channel)
    {
        if (_privateChannels.TryGetValue(channel.ChannelId, out var known))
        {
            known.Touch();
            return;
        }

        // A new talk starts with its mark set if the client already counts unread messages.
        var talk = new PrivateChatChannelViewState(channel, channel.UnreadCount > 0);
        talk.OnPropertiesChange += OnChannelPropertiesChangeHandler;
        _privateChannels.Add(channel.ChannelId, talk);
    }

    private void UpdatePrivateChannelsOrder()
    {
        // Makes a new list each time, so one handed out earlier keeps its order; times 5, 9, 7
        // give 9, 7, 5.
        _privateChannelsByTime = [.. _privateChannels.Values.OrderByDescending(static talk => talk.LastActionTimestamp)];
        OnPrivateChannelsUpdate?.Invoke();
    }
}
