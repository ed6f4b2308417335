namespace Murvel.Shared.Network.Chat;

/// <summary>What is known here of one channel. Messages stand in the order of their indexes, and each is there once.</summary>
public sealed class ChatClientChannel(IChatLogger logger, ChatChannelType channelType, string channelId)
{
    /// <summary>Lines about one page of the history. Whoever sends indexes could ask for billions.</summary>
    private const int LongestReport = 100;

    private readonly SortedList<uint, ChatMessage> _messages = [];
    private readonly HashSet<string> _onlineClients = [];

    /// <summary>The newest message of which the server told when the channel was joined.</summary>
    private uint _knownServerLastIndex;

    public ChatChannelType ChannelType { get; } = channelType;

    /// <summary>For a private channel the other player's id.</summary>
    public string ChannelId { get; } = channelId;

    public string ChannelName { get; private set; } = "";

    /// <summary>Unix seconds.</summary>
    public long LocalLastMessageTimestamp { get; private set; }

    /// <summary>0 while no message is known.</summary>
    public uint LocalFirstMessageIndex => _messages.Count > 0 ? _messages.GetKeyAtIndex(0) : 0;

    /// <inheritdoc cref="LocalFirstMessageIndex"/>
    public uint LocalLastMessageIndex => _messages.Count > 0 ? _messages.GetKeyAtIndex(_messages.Count - 1) : 0;

    public bool HasMoreHistoryPages { get; private set; }

    public int UnreadCount { get; private set; }

    public IList<ChatMessage> Messages => _messages.Values;

    /// <summary>Who is present in a public channel.</summary>
    public IReadOnlySet<string> OnlineClients => _onlineClients;

    public void UpdateChannelName(string? name) => ChannelName = name ?? "";

    /// <summary>Nothing has been said in it yet.</summary>
    public void InitEmpty(string channelName, bool hasHistory)
    {
        UpdateChannelName(channelName);
        (HasMoreHistoryPages, UnreadCount) = (hasHistory, 0);
        LocalLastMessageTimestamp = DateTimeOffset.UtcNow.ToUnixTimeSeconds();
    }

    public void InitFromInfo(ChannelInfo info, bool hasHistory)
    {
        UpdateChannelName(info.ChannelName);
        (HasMoreHistoryPages, UnreadCount) = (hasHistory, info.UnreadCount);
        (LocalLastMessageTimestamp, _knownServerLastIndex) = (info.LastMessageTimestamp, info.LastMessageIndex);
    }

    public void InitFromMessage(ChatMessage message, bool hasHistory)
    {
        UpdateChannelName(message.SenderName);
        (HasMoreHistoryPages, LocalLastMessageTimestamp) = (hasHistory && message.Index > 1, message.Timestamp);
    }

    /// <summary>The newest message of the page before those that are known.</summary>
    public uint NextPageToMessageIndex() => LocalFirstMessageIndex < 2 ? _knownServerLastIndex : LocalFirstMessageIndex - 1;

    /// <summary>False for a message that takes the place of a known one, as when it was in a page of the history.</summary>
    public bool AddMessage(ChatMessage message)
    {
        if (LocalLastMessageIndex != 0 && message.Index > LocalLastMessageIndex + 1)
            ReportLoss(nameof(AddMessage), LocalLastMessageIndex + 1);
        var isNew = !_messages.ContainsKey(message.Index);
        _messages[message.Index] = message;
        LocalLastMessageTimestamp = Math.Max(LocalLastMessageTimestamp, message.Timestamp);
        return isNew;
    }

    public void AddHistoryPage(IEnumerable<ChatMessage> messages, bool hasMorePages)
    {
        HasMoreHistoryPages = hasMorePages;
        foreach (var message in messages)
            _messages[message.Index] = message;
        foreach (var index in MissingIndexes().Take(LongestReport))
            ReportLoss(nameof(AddHistoryPage), index);
    }

    public void ResetUnreadCount() => UnreadCount = 0;

    public void SetOnlineClients(IEnumerable<string> clientIds)
    {
        _onlineClients.Clear();
        _onlineClients.UnionWith(clientIds);
    }

    public void UpdateClientStatus(string clientId, bool online)
    {
        if (online)
            _onlineClients.Add(clientId);
        else
            _onlineClients.Remove(clientId);
    }

    private IEnumerable<uint> MissingIndexes()
    {
        for (var i = 1; i < _messages.Count; i++)
        {
            for (var index = _messages.GetKeyAtIndex(i - 1) + 1; index < _messages.GetKeyAtIndex(i); index++)
                yield return index;
        }
    }

    private void ReportLoss(string operation, uint index) =>
        logger.LogError($"[BrokenHistory in {ChannelType}/{ChannelId}] {operation}: Lost message with index [{index}]");
}
