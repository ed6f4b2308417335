using Murvel.Shared.Network.Chat;

namespace Murvel.Client.Company;

/// <summary>A channel as the windows need it: its name, and whether it has something that the player hasn't seen.</summary>
public abstract class ChatChannelViewState(ChatClientChannel channel, bool hasNotify)
{
    private string? _channelName;

    public event Action<ChatMessage>? OnReceiveMessage;

    /// <summary>Older messages came; the list is drawn anew after it.</summary>
    public event Action? HistoryReceived;

    public event Action? OnReloadMessages;

    /// <summary>Names the end, in Unix seconds.</summary>
    public event Action<long>? OnReceiveMute;

    public event Action<ChatChannelViewState>? OnPropertiesChange;

    public ChatClientChannel Channel { get; } = channel;

    public bool HasNotify { get; private set; } = hasNotify;

    /// <summary>The channel is on the screen, so nothing in it stays unseen.</summary>
    public bool LockNotify { get; set; }

    /// <summary>Unix seconds.</summary>
    public long LastActionTimestamp { get; private set; } = channel.LocalLastMessageTimestamp;

    public string ChannelId => Channel.ChannelId;

    public virtual string ChannelName => _channelName ?? Channel.ChannelName;

    public void Touch() => LastActionTimestamp = DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    public void AddNewMessage(ChatMessage message)
    {
        LastActionTimestamp = message.Timestamp;
        var isMarked = !LockNotify && !HasNotify;
        HasNotify |= isMarked;
        if (isMarked | TakeName(message))
            OnPropertiesChange?.Invoke(this);
        OnReceiveMessage?.Invoke(message);
    }

    public void OnReceiveHistory()
    {
        HistoryReceived?.Invoke();
        ReloadMessageViews();
    }

    public void ReloadMessageViews() => OnReloadMessages?.Invoke();

    public void DropNotify()
    {
        if (!HasNotify)
            return;

        HasNotify = false;
        OnPropertiesChange?.Invoke(this);
    }

    public void NotifyMute(long muteEndTs) => OnReceiveMute?.Invoke(muteEndTs);

    /// <summary>A private channel is called as the partner is at the moment.</summary>
    private bool TakeName(ChatMessage message)
    {
        if (this is not PrivateChatChannelViewState || message.SenderId != ChannelId || message.SenderName == Channel.ChannelName)
            return false;

        _channelName = message.SenderName;
        return true;
    }
}
