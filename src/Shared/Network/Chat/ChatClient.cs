/*
 * Sends chat requests over a network client and holds what is known of the chat: channels, limits
 * and paging counters. Public methods send a request and return without its result. Send stores
 * the request under the id it was sent with, and whoever handles the answer takes it back through
 * IChatClientInternal, which also gives access to the channels and counters. Posting is stricter:
 * while one message with a callback is unconfirmed, no other is accepted. A lost connection counts
 * as a refusal of that message.
 */
using Murvel.Shared.Network.Dialog;

namespace Murvel.Shared.Network.Chat;

/// <summary>The client of the chat service: its channels, and the requests that wait for their answers.</summary>
public sealed class ChatClient : IChatClient, IChatClientInternal
{
    private readonly IChatLogger _logger;
    private readonly IChatListener _listener;
    private readonly DialogClient _netClient;
    private readonly Dictionary<string, ChatClientChannel> _publicChannels = [];
    private readonly Dictionary<string, ChatClientChannel> _privateChannels = [];
    /// <summary>
    /// Requests by the id that SendAsync gave them. An entry goes when its answer claims it, or at
    /// the next Start.
    /// </summary>
    private readonly Dictionary<uint, BaseChatNetMessage> _messagesInProcess = [];
    /// <summary>
    /// Null until the first session is set up. A disconnect doesn't clear it, so the limits below
    /// keep their last known values.
    /// </summary>
    private ConnectionResponse? _connectionInfo;
    /// <summary>
    /// Callback of the message that awaits confirmation; while it is set, Post refuses others.
    /// </summary>
    private Action<bool>? _onPostMessageDone;
    /// <summary>
    /// Where the next page of private channels begins.
    /// </summary>
    private int _privateChannelsHistorySkip;
    private bool _privateChannelsHistoryHasMore;

    /// <param name="maxMessageSize">Bytes.</param>
    public ChatClient(IChatListener listener, IChatLogger logger, int maxMessageSize, int maxMessagesPerTick)
    {
        (_logger, _listener) = (logger, listener);
        var settings = new NetworkClientSettings(maxMessageSize, maxMessagesPerTick, new ContractModel());
        _netClient = new NetworkClient(settings, new MessageProcessor(this));
        _netClient.ClientStateWasChanged += OnNetStateChangeHandler;
        _netClient.Logger.OnInfo += logger.LogInfo;
        _netClient.Logger.OnWarning += logger.LogWarning;
        _netClient.Logger.OnError += logger.LogError;
    }

    public NetworkClientState State => _netClient.State;

    public IReadOnlyDictionary<string, ChatClientChannel> PublicChannels => _publicChannels;

    public IReadOnlyDictionary<string, ChatClientChannel> PrivateChannels => _privateChannels;

    public bool HasPrivateChannelsToDownload => _privateChannelsHistoryHasMore;

    public int TextMessageMaxLength => _connectionInfo?.TextMessageMaxLength ?? 0;

    public int SenderNameMaxLength => _connectionInfo?.SenderNameMaxLength ?? 0;

    bool IChatClientInternal.HasPrivateHistory => _connectionInfo is { HasPrivateHistory: true };

    IChatLogger IChatClientInternal.Logger => _logger;

    IChatListener IChatClientInternal.Listener => _listener;

    Dictionary<string, ChatClientChannel> IChatClientInternal.PublicChannels => _publicChannels;

    Dictionary<string, ChatClientChannel> IChatClientInternal.PrivateChannels => _privateChannels;

    public void Start(ConnectionSettings settings)
    {
        // Drops what an earlier connection left unanswered, so that it can't be taken for the
        // request behind a new answer. Channels and connection info stay.
        _messagesInProcess.Clear();
        _netClient.Start(settings);
    }

    public void Update() => _netClient.Update();

    public void Release() => _netClient.Release();

    public void JoinPublicChannel(string? channelId)
    {
        // A null or empty id is ignored silently. The request alone doesn't add the channel to
        // PublicChannels.
        if (!string.IsNullOrEmpty(channelId))
            Send(new JoinChannelRequest { ChannelType = ChatChannelType.Public, ChannelId = channelId });
    }

    public void LeavePublicChannel(string? channelId)
    {
        if (!string.IsNullOrEmpty(channelId))
            Send(new LeaveChannelRequest { ChannelType = ChatChannelType.Public, ChannelId = channelId });
    }

    public void TrackPrivateChannel(string? addresseeId, string? addresseeName)
    {
        if (!string.IsNullOrEmpty(addresseeId))
            Send(new JoinChannelRequest { ChannelType = ChatChannelType.Private, ChannelId = addresseeId, ChannelName = addresseeName });
    }

    public void ForgetPrivateChannel(string addresseeId)
    {
        // Throws on an empty id, where LeavePublicChannel ignores it. The channel then leaves the
        // dictionary at once, without waiting for the server.
        ArgumentException.ThrowIfNullOrEmpty(addresseeId);
        _privateChannels.Remove(addresseeId);
        Send(new LeaveChannelRequest { ChannelType = ChatChannelType.Private, ChannelId = addresseeId });
    }

    public bool SendMessage(ChatClientChannel channel, string userName, string text, string? metadata, Action<bool>? onSend) =>
        Post(channel.ChannelType, channel.ChannelId, channel.ChannelName, userName, text, metadata, onSend);

    /// <summary>
    /// Needs no known channel, since the addressee's id serves as the id of the private channel.
    /// </summary>
    public bool SendMessage(
        string addresseeId, string addresseeName, string userName, string text, string? metadata, Action<bool>? onSend) =>
        Post(ChatChannelType.Private, addresseeId, addresseeName, userName, text, metadata, onSend);

    /// <summary>
    /// Goes out with an empty channel id and name; the type alone marks it.
    /// </summary>
    public bool SendSystemMessage(string userName, string text, string? metadata, Action<bool>? onSend) =>
        Post(ChatChannelType.System, "", "", userName, text, metadata, onSend);

    public void GetHistory(ChatClientChannel channel)
    {
        // Nothing is sent before the first session, when the oldest page is already here, or for a
        // private channel if the server keeps no private history.
        if (_connectionInfo is null || !channel.HasMoreHistoryPages
            || (channel.ChannelType == ChatChannelType.Private && !_connectionInfo.HasPrivateHistory))
            return;

        // Pages run backwards. With 41 as the oldest known index it asks for messages up to 40;
        // with none known, up to the last index the server told of.
        Send(new GetHistoryRequest
        {
            ChannelType = channel.ChannelType,
            ChannelId = channel.ChannelId,
            ToMessageIndexInclusive = channel.NextPageToMessageIndex(),
        });
    }

    public void MarkAsRead(ChatClientChannel channel)
    {
        // Leaves channel.UnreadCount as it is.
        if (_connectionInfo is not null)
            Send(new MarkAsReadRequest { ChannelType = channel.ChannelType, ChannelId = channel.ChannelId });
    }

    public void GetPrivateChannels()
    {
        if (_connectionInfo is not null && _privateChannelsHistoryHasMore)
            Send(new GetChannelsRequest { ChannelType = ChatChannelType.Private, FromChannelIndex = _privateChannelsHistorySkip });
    }

    void IChatClientInternal.SetConnectionInfo(ConnectionResponse info) => _connectionInfo = info;

    void IChatClientInternal.ResetPrivateChannelsCounters(bool hasHistory) =>
        (_privateChannelsHistorySkip, _privateChannelsHistoryHasMore) = (0, hasHistory);

    /// <summary>
    /// The flag is replaced but the skip is added up: after a reset, pages of 20 and 15 channels
    /// make the next requests start at 20 and then at 35.
    /// </summary>
    void IChatClientInternal.UpdatePrivateChannelsCounters(bool hasMoreHistory, int skipDelta)
    {
        _privateChannelsHistoryHasMore = hasMoreHistory;
        _privateChannelsHistorySkip += skipDelta;
    }

    /// <summary>
    /// The request is removed before its type is checked, so an answer of the wrong kind gets null
    /// and still uses it up.
    /// </summary>
    T? IChatClientInternal.GetMessageInProcess<T>(uint messageId)
        where T : class =>
        _messagesInProcess.Remove(messageId, out var request) ? request as T : null;

    void IChatClientInternal.ConfirmPostMessage(bool successful) => ConfirmPostMessage(successful);

    private void ConfirmPostMessage(bool successful)
    {
        // The field is emptied before the call so that the callback can send the next message,
        // which Post would refuse otherwise. If no callback waits, nothing happens.
        var done = _onPostMessageDone;
        _onPostMessageDone = null;
        done?.Invoke(successful);
    }

    private bool Post(
        ChatChannelType type, string channelId, string channelName, string userName, string text, string? metadata, Action<bool>? onSend)
    {
        // A message sent with a null onSend leaves the field null and so doesn't block the next
        // one.
        if (_onPostMessageDone is not null)
        {
            _logger.LogWarning("Trying to send new message without previous confirmed");
            return false;
        }

        _onPostMessageDone = onSend;
        Send(new PostMessage
        {
            Message = new ChatMessage
            {
                ChannelType = type, ChannelId = channelId, ChannelName = channelName, SenderName = userName, Text = text, Metadata = metadata,
            },
        });
        // True means that the message was passed on for sending; whether the server took it is
        // told through onSend.
        return true;
    }

    /// <summary>
    /// The id is known once SendAsync returns, so the request is stored after it was sent.
    /// </summary>
    private void Send(BaseChatNetMessage message) => _messagesInProcess[_netClient.SendAsync(message)] = message;

    private void OnNetStateChangeHandler(NetworkClientState state)
    {
        // In these two states the waiting sender is told first and the listener second. Without
        // that confirmation Post would go on refusing messages after a reconnect, because Start
        // doesn't clear the callback.
        if (state is not (NetworkClientState.Disconnect or NetworkClientState.Error))
            return;

        ConfirmPostMessage(false); // No answer will come any more.
        _listener.OnDisconnectHandler();
    }
}
