using System.Text.Json;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Chat;
using Murvel.Shared.Network.Dialog;

namespace Murvel.Client.Company;

/// <summary>
/// The player's line to the chat from one place: keeps it open, joins the channels that fit, and posts. What comes over it is in
/// <c>.Listener</c>.
/// </summary>
public sealed partial class ChatManager : IBattlePart
{
    /// <summary>Without it the player only reads.</summary>
    public const string ChatAccessResource = "global_map_shop_access";

    /// <summary>Seconds.</summary>
    private const float ReconnectTime = 10;

    private const int MessagesPerFrame = 128;

    private readonly LocationModel? _location;
    private readonly Subscriptions _subscriptions = new();
    private readonly ChatLogger _logger;
    private readonly IChatClient? _client;
    private readonly OrderedDictionary<string, ChatChannelViewState> _publicChannels = [];
    private readonly OrderedDictionary<string, PrivateChatChannelViewState> _privateChannels = [];
    private List<PrivateChatChannelViewState> _privateChannelsByTime = [];
    private bool _isReconnectPending;
    private bool _arePrivateChannelsRequested;
    private bool _isDisposed;

    /// <param name="location">None on the world map, where nobody is near.</param>
    public ChatManager(GameManager manager, LocationModel? location)
    {
        (Manager, _location, _logger) = (manager, location, new ChatLogger(manager.Stage.Log));
        if (!IsChatEnabled(manager) || location is { Description.IsChatEnabled: false })
            return;

        _client = new ChatClient(this, _logger, Manager.ServerConfig.ChatClientMaxMessageSize, MessagesPerFrame);
        StartConnection();
        Listen(typeof(Translator), nameof(Translator.OnLocalize), OnLocalize);
        Listen(Manager.ClanManager, nameof(IClanManager.OnOwnerChanged), OnClanLeaderChanged);
        Listen(Manager.ClanManager, nameof(IClanManager.OnAuth), TryToJoinClanChannel);
        Listen(Player.Clan, nameof(ClanPlayerModel.OnStateChange), OnClanStateChanged);
    }

    public event Action<ChatMessage>? OnNewChatMessage;

    public event Action? OnPrivateChannelsUpdate;

    public event Action<ChatChannelViewState>? OnChannelLeft;

    public event Action<ChatChannelViewState>? OnChannelJoined;

    public event Action<ChatChannelViewState>? OnChannelPropertiesChange;

    public event Action<bool>? OnGlobalNotifyChange;

    public bool EndsBeforeCharacters => true;

    /// <summary>Something unseen waits in a talk or in the clan's channels.</summary>
    public bool HasNotify { get; private set; }

    /// <summary>As the server has told.</summary>
    public bool IsModerator { get; private set; }

    public string MyClientId => Manager.PlayerUid;

    public bool IsChatConnected => _client?.State == NetworkClientState.Connected;

    /// <summary>Characters.</summary>
    public int TextMessageMaxLength => _client?.TextMessageMaxLength ?? 0;

    public bool IsCurrentLanguageChatEnabled => !World.References.Chat.IsLanguageDisabled(Translator.CurrentLanguage.Code);

    /// <summary>In the order in which they were joined.</summary>
    public IEnumerable<ChatChannelViewState> PublicChannels => _publicChannels.Values;

    /// <summary>The latest talk comes first.</summary>
    public IReadOnlyList<PrivateChatChannelViewState> PrivateChannels => _privateChannelsByTime;

    private GameManager Manager { get; }

    private World World => Manager.RunningWorld;

    private Player Player => World.Player;

    /// <summary>Empty until the clan server has told of the clan.</summary>
    private string ClanUid => Manager.ClanManager.MyClan?.Uid ?? "";

    /// <summary>The operator can switch it off for all.</summary>
    public static bool IsChatEnabled(GameManager manager) => manager.ServerConfig.ChatEnabled;

    public static bool CanSendToChat(Player player) => player.Resources.TryGetValue(ChatAccessResource, out var access) && access.Amount > 0;

    public void OnFrame()
    {
        _client?.Update();
        if (_client?.State == NetworkClientState.Disconnect)
            TryToReconnect();
    }

    public List<T> GetChannels<T>() where T : ChatChannelViewState => [.. _publicChannels.Values.OfType<T>()];

    public void LeaveChannel(ChatChannelViewState channel)
    {
        if (!IsChatConnected || !_publicChannels.Remove(channel.ChannelId))
            return;

        _client!.LeavePublicChannel(channel.ChannelId);
        channel.OnPropertiesChange -= OnChannelPropertiesChangeHandler;
        OnChannelLeft?.Invoke(channel);
    }

    /// <summary>The server may have refused one, as while it didn't know of the player's new clan yet.</summary>
    public void JoinMissingChannels()
    {
        if (GetChannels<LanguageChatChannelViewState>().Count == 0)
            TryToJoinLangChannel();
        TryToJoinClanChannel();
    }

    public void TryToJoinLangChannel()
    {
        if (!IsChatConnected)
            return;

        GetChannels<LanguageChatChannelViewState>().ForEach(LeaveChannel);
        if (IsCurrentLanguageChatEnabled)
            _client!.JoinPublicChannel(ChatConstants.LanguageChannelIdPrefix + Translator.CurrentLanguage.Code);
    }

    /// <summary>Leaves the channels of a clan that isn't the player's any more, and joins those of the present one.</summary>
    public void TryToJoinClanChannel()
    {
        var held = GetChannels<ClanChatChannelViewState>();
        if (!IsChatConnected || held.Exists(channel => channel.ChannelId == ClanUid))
            return;

        held.ForEach(LeaveChannel);
        if (ClanUid.Length == 0)
            return;

        _client!.JoinPublicChannel(ClanUid);
        _client.JoinPublicChannel(ChatConstants.AssaultChannelIdPrefix + ClanUid);
    }

    /// <summary>Begins a talk, or finds it again.</summary>
    /// <returns>The id of its channel, which comes later; empty for those with whom nobody can talk.</returns>
    public string PreparePrivateChannel(string userUid, string userName)
    {
        if (userUid == MyClientId || ChatConstants.IsReserved(userUid))
            return "";

        _client?.TrackPrivateChannel(userUid, userName);
        return userUid;
    }

    public void RequestChannelHistory(ChatClientChannel channel)
    {
        if (IsChatConnected)
            _client!.GetHistory(channel);
    }

    /// <summary>Gets the next page of talks, once for each connection.</summary>
    public void RequestPrivateChannels()
    {
        if (!IsChatConnected || _arePrivateChannelsRequested || !_client!.HasPrivateChannelsToDownload)
            return;

        _arePrivateChannelsRequested = true;
        _client.GetPrivateChannels();
    }

    /// <summary>Tells the server as well, so that the mark doesn't come back with the next session.</summary>
    public void MarkAsRead(ChatChannelViewState channel)
    {
        channel.DropNotify();
        if (channel is PrivateChatChannelViewState && IsChatConnected)
            _client!.MarkAsRead(channel.Channel);
    }

    /// <param name="onSend">Told whether the server has taken it.</param>
    /// <returns>False if it can't be sent now.</returns>
    public bool SendMessageToChannel(ChatChannelViewState channel, string text, Action<bool> onSend)
    {
        if (!IsChatConnected)
            return false;

        var metadata = ChatMessageMetadataFactory.CreateForChannel(channel, Manager);
        return _client!.SendMessage(
            channel.Channel, Player.Name, text, metadata.IsEmpty() ? null : JsonSerializer.Serialize(metadata, ChatJson.Default.ChatMessageMetadata), isTaken =>
            {
                if (isTaken && IsHeardHere(channel))
                    Player.Character.SpeechModel.SayWithBroadcast(text);
                onSend(isTaken);
            });
    }

    public void Dispose()
    {
        _isDisposed = true;
        _client?.Release();
        _subscriptions.End();
    }

    /// <summary>Whether those who stand here listen to the channel, and so see the text over the player's head as well.</summary>
    private bool IsHeardHere(ChatChannelViewState channel) => Manager.ServerConfig.ShowChatMessagesInScene
        && (channel is ClanChatChannelViewState ? _location is { IsMyClanBase: true }
            : channel is LanguageChatChannelViewState && _location is { Description.IsMultiplayer: true });

    private void Listen(object source, string eventName, Delegate listener) => _subscriptions.Add(source, eventName, listener);

    private void StartConnection()
    {
        _isReconnectPending = false;
        if (_isDisposed || _client is not { State: NetworkClientState.Disconnect or NetworkClientState.Error } client)
            return;

        try
        {
            var server = ServerAddress.Parse(Manager.ServerConfig.ChatUrl ?? "");
            _logger.LogInfo($"Connecting to {server.Host}:{server.Port}");
            _logger.SuppressErrors = false;
            client.Start(new ConnectionSettings
            {
                Token = MyClientId, Auth = Manager.SessionToken, ServerIp = server.Host, Port = server.Port, Version = ChatConstants.TransportVersion,
            });
        }
        catch (FormatException e)
        {
            Manager.Stage.Log.Error($"[Chat {(_location is null ? "GlobalMap" : "Battle")} Init] {Manager.ServerConfig.ChatUrl}: {e.Message}");
        }
    }

    private void TryToReconnect()
    {
        if (_isReconnectPending || _isDisposed)
            return;

        _isReconnectPending = _logger.SuppressErrors = true;
        Manager.DeferredCall(ReconnectTime, StartConnection);
    }

    private void OnLocalize()
    {
        if (Translator.CurrentLanguage.IsRightToLeft)
            return;

        TryToJoinLangChannel();
        RecalculateGlobalNotify();
    }

    /// <summary>Those of a new clan are joined once its connection has authenticated, or when the chat is opened.</summary>
    private void OnClanStateChanged()
    {
        if (Player.Clan.State != PlayerClanState.InClan)
            GetChannels<ClanChatChannelViewState>().ForEach(LeaveChannel);
    }

    private void OnClanLeaderChanged(ClanMemberModel leader)
    {
        foreach (var channel in GetChannels<ClanChatChannelViewState>())
        {
            channel.ClanLeaderId = leader.Uid;
            OnChannelPropertiesChangeHandler(channel);
        }
    }

    private void OnChannelPropertiesChangeHandler(ChatChannelViewState channel)
    {
        OnChannelPropertiesChange?.Invoke(channel);
        RecalculateGlobalNotify();
    }

    private void RecalculateGlobalNotify()
    {
        var hasNotify = _privateChannels.Values.Any(static channel => channel.HasNotify)
            || _publicChannels.Values.Any(static channel => channel is ClanChatChannelViewState { HasNotify: true });
        if (hasNotify == HasNotify)
            return;

        HasNotify = hasNotify;
        OnGlobalNotifyChange?.Invoke(hasNotify);
    }
}
