/*
 * Connects the tabs, the message list and the input field to the scene's ChatManager. OnInit wires
 * the controls, and each OnShow empties the tabs, listens to the manager and then fills them from
 * the channels it already holds. Changes of channel go through SetActiveChannel, which attaches
 * the view, drops the mark, asks for history and sets the tabs; _view.ChannelModel is what the
 * other methods take as the open channel. A talk that isn't there yet waits in _pendingPartner
 * until an update of the private channels brings it.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Network.Chat;

namespace Murvel.Client.Company;

/// <summary>Shows one channel at a time: that of the language, the clan's, or a talk with one other player.</summary>
[TypeKey<DialogController>(ChatDialog.Id)]
public sealed class ChatDialog : DialogPanelController
{
    public const string Id = "chat";

    [Authored] private ScrollListAdapter _list;
    [Authored] private Button _sendButton;
    [Authored] private InputField _input;

    /// <summary>Stays hidden: a place has no channel, and who stands there hears the language's in bubbles.</summary>
    [Authored] private ChatChannelToggle _locationToggle;
    [Authored] private ChatChannelToggle _languageToggle;
    [Authored] private ChatChannelToggle _clanToggle;
    [Authored] private ChatChannelToggle _assaultToggle;
    [Authored] private ChatChannelToggle _privateTogglePrefab;
    [Authored] private SceneObject _privateTogglesRoot;
    [Authored] private SceneObject _privateHeader;
    [Authored] private Button _previousButton;
    [Authored] private Button _nextButton;
    /// <summary>
    /// Limits the tabs filled by OnShow; an update of the private channels passes their full count
    /// instead.
    /// </summary>
    [Authored] private int _privateTabLimit = 8;

    private SelectableUiList<ChatChannelToggle, ChatChannelViewState> _privateToggles = null!;
    private ViewChatChannel _view = null!;

    /// <summary>With whom a talk is to be shown as soon as it is there.</summary>
    private string _pendingPartner = "";

    private ChatManager Chat => _manager.SceneController!.ChatManager;

    private ChatChannelToggle[] FixedToggles => [_locationToggle, _languageToggle, _clanToggle, _assaultToggle];

    /// <summary>
    /// Put together at each read, so it covers the private tabs that exist at that moment.
    /// </summary>
    private IEnumerable<ChatChannelToggle> Toggles => [.. FixedToggles, .. _privateToggles];

    public override void SelectDefaultControl() => _input.Select();

    /// <summary>Shows the talk with a player, which is begun if there is none.</summary>
    public void TryJoinToPrivateChannel(string uid, string userName)
    {
        // The talk may exist already, so it is looked for at once; if not, the id is kept for the
        // next update.
        _pendingPartner = Chat.PreparePrivateChannel(uid, userName);
        ShowPendingTalk();
    }

    protected override DialogContext MakeDefaultContext() => new ChatDialogContext();

    protected override void OnInit()
    {
        _privateToggles = new(_privateTogglePrefab, _privateTogglesRoot, _manager);
        _list.Init(_manager);
        _view = new ViewChatChannel(_list, _manager);
        _view.ScrollOnTop += RequestHistory;
        _view.HistoryReceived += AddWelcome;
        foreach (var toggle in FixedToggles)
        {
            toggle.Init(_manager);
            Listen(toggle, nameof(toggle.Selected), SetActiveChannel);
        }

        Listen(_privateToggles, nameof(_privateToggles.Selected), SetActiveChannel);
        Listen(_list, nameof(_list.OnSelected), OnMessageClicked);
        Listen(_list, nameof(_list.OnSenderSelected), (ChatMessageViewState message) =>
            TryJoinToPrivateChannel(message.Message.SenderId!, message.Message.SenderName ?? ""));
        Listen(_sendButton, nameof(Button.Clicked), Send);
        Listen(_input, nameof(InputField.Submitted), (string _) => Send());
        Listen(_previousButton, nameof(Button.Clicked), () => Step(-1));
        Listen(_nextButton, nameof(Button.Clicked), () => Step(1));
    }

    protected override void OnDispose()
    {
        _view.Dispose();
        _privateToggles.Dispose();
    }

    protected override void OnShow()
    {
        // Without access the field holds a hint instead of the player's text, and Send relies on
        // the disabled button to keep that hint from being posted.
        var canSend = ChatManager.CanSendToChat(_manager.RunningPlayer);
        _input.Interactable = _sendButton.Interactable = canSend;
        _input.Value = canSend ? "" : "ui_chat_need_dovecote".ToLocalized();
        _input.CharacterLimit = canSend ? Chat.TextMessageMaxLength : 0;
        foreach (var toggle in Toggles)
            toggle.Reset();
        // Listening starts before the requests below, so that channels they bring are heard.
        ListenWhileShown(Chat, nameof(Chat.OnChannelPropertiesChange), OnChannelPropertiesChanged);
        ListenWhileShown(Chat, nameof(Chat.OnPrivateChannelsUpdate), OnPrivateChannelsUpdated);
        ListenWhileShown(Chat, nameof(Chat.OnChannelJoined), OnChannelJoined);
        ListenWhileShown(Chat, nameof(Chat.OnChannelLeft), OnChannelLeft);
        Chat.RequestPrivateChannels();
        Chat.JoinMissingChannels();
        // Channels joined before the dialog opened raise no event now, so they go through the same
        // handler by hand.
        foreach (var channel in Chat.PublicChannels.ToList())
            OnChannelJoined(channel);
        // Where the current language has no chat the clan's tab is first; if the chosen tab has no
        // channel yet, nothing is selected here.
        if ((Chat.IsCurrentLanguageChatEnabled ? _languageToggle : _clanToggle).ChannelViewState is { } first)
            SetActiveChannel(first);
        // Comes last, so that a pending talk which is already there takes the place of the default
        // tab.
        ShowPrivateChannels(_privateTabLimit);
    }

    protected override void OnHide()
    {
        _view.ReleaseChannelModel();
        (_view.Welcome, _pendingPartner) = (null, "");
    }

    /// <summary>
    /// Null for a talk that has no tab, and the callers then leave the tabs alone.
    /// </summary>
    private ChatChannelToggle? ToggleOf(ChatChannelViewState channel) => channel switch
    {
        LanguageChatChannelViewState => _languageToggle,
        ClanSocialChatChannelViewState => _clanToggle,
        ClanPvpChatChannelViewState => _assaultToggle,
        _ => _privateToggles.FirstOrDefault(toggle => toggle.ChannelViewState == channel),
    };

    private void SetActiveChannel(ChatChannelViewState channel)
    {
        // Compares objects, not ids: a new state for the same channel after a reconnect is
        // attached afresh, while the same state again only sets the tabs.
        if (_view.ChannelModel != channel)
        {
            _view.Attach(channel);
            Chat.MarkAsRead(channel);
            RequestHistory();
        }

        // Set silently, since a reported choice would come back into this method.
        foreach (var toggle in Toggles)
            toggle.SetToggleIsOn(toggle.ChannelViewState == channel);
    }

    /// <summary>After the line was lost the same channel comes as a new one.</summary>
    private void OnChannelJoined(ChatChannelViewState channel)
    {
        if (ToggleOf(channel) is not { } toggle)
            return;

        toggle.SetData(channel);
        // Compares ids here, because the open view still holds the state of the lost session.
        if (_view.ChannelModel?.ChannelId == channel.ChannelId)
            SetActiveChannel(channel);
    }

    private void OnChannelLeft(ChatChannelViewState channel)
    {
        // A tab that has already been given another channel must not be emptied by the leaving of
        // its former one.
        if (ToggleOf(channel) is not { } toggle || toggle.ChannelViewState != channel)
            return;

        toggle.Reset();
        if (channel is not LanguageChatChannelViewState && _languageToggle.ChannelViewState is { } language)
            SetActiveChannel(language);
    }

    private void OnPrivateChannelsUpdated() => ShowPrivateChannels(Chat.PrivateChannels.Count);

    private void ShowPrivateChannels(int limit)
    {
        var talks = Chat.PrivateChannels.Take(limit).ToList();
        _privateToggles.Fill(talks, static (toggle, talk) =>
        {
            toggle.SetDisable(false);
            toggle.SetData(talk);
        });
        // With five tabs and three talks, the last two are emptied and hidden.
        foreach (var toggle in _privateToggles.Skip(talks.Count))
            toggle.Reset();
        _privateHeader.SetActive(Chat.PrivateChannels.Count > 0);
        if (_view.ChannelModel is PrivateChatChannelViewState shown)
        {
            // The open talk is looked up by id, as a reconnect gives it a new state; if it is
            // gone, the language channel takes over when there is one.
            if (Chat.PrivateChannels.FirstOrDefault(talk => talk.ChannelId == shown.ChannelId) is { } talk)
                SetActiveChannel(talk);
            else if (_languageToggle.ChannelViewState is { } language)
                SetActiveChannel(language);
        }
        else if (_view.ChannelModel is { } open)
        {
            // The channel is unchanged, so this only sets the tabs again and asks for no history.
            SetActiveChannel(open);
        }

        ShowPendingTalk();
    }

    private void ShowPendingTalk()
    {
        if (Chat.PrivateChannels.FirstOrDefault(talk => talk.ChannelId == _pendingPartner) is not { } talk)
            return;

        // Cleared once found, so that later updates don't pull the player back to this talk.
        _pendingPartner = "";
        SetActiveChannel(talk);
    }

    private void OnChannelPropertiesChanged(ChatChannelViewState channel) => ToggleOf(channel)?.Refresh();

    /// <summary>Goes around all channels, and from the last to the first.</summary>
    private void Step(int way)
    {
        List<ChatChannelViewState> all = [.. Chat.PublicChannels, .. Chat.PrivateChannels];
        // Adding the count keeps a step back from the first channel in range: of five, 0 - 1 + 5
        // gives 4, and 4 + 1 + 5 wraps to 0. Talks without a tab are reached as well.
        if (all.Count > 0)
            SetActiveChannel(all[(all.IndexOf(_view.ChannelModel!) + way + all.Count) % all.Count]);
    }

    /// <summary>The text stays in the field until the server has it: a lost line loses nothing.</summary>
    private void Send()
    {
        var text = _input.Value.Trim();
        // The button's state is checked because the field's Submitted event leads here too,
        // without a click.
        if (text.Length == 0 || _view.ChannelModel is not { } channel || !_sendButton.Interactable)
            return;

        var isSent = Chat.SendMessageToChannel(channel, text, isTaken =>
        {
            // The answer comes later, when the dialog may be gone or the player may have typed
            // something else, so only the unchanged text is cleared.
            if (isTaken && _input.Alive() && _input.Value.Trim() == text)
                _input.Value = "";
        });
        if (!isSent)
            _manager.UiManager.NotifyManager.ShowBad("ui_chat_no_connection".ToLocalized(), _sendButton.NoticePlace());
        _input.ActivateInputField();
    }

    private void RequestHistory()
    {
        // Called on a change of channel and on scrolling to the top; once no older pages are left,
        // nothing is asked for.
        if (_view.ChannelModel is { Channel.HasMoreHistoryPages: true } channel)
            Chat.RequestChannelHistory(channel.Channel);
    }

    /// <summary>Once in a run, after what was said before.</summary>
    private void AddWelcome()
    {
        // Runs whenever history arrives. The flag is kept in the lobby, so although OnHide drops
        // the welcome, opening the dialog again doesn't set a new one.
        if (_manager.Lobby.IsWelcomedToChat || _view.ChannelModel is not { } channel)
            return;

        _manager.Lobby.IsWelcomedToChat = true;
        _view.Welcome = (channel.ChannelId, channel.Channel.LocalLastMessageIndex);
    }

    private void OnMessageClicked(ChatMessageViewState message)
    {
        // The unchecked reads of the metadata depend on IsAssaultReplayMessage being true only
        // where an assault id is present.
        if (message.IsAssaultReplayMessage)
            _manager.DialogsManager.ShowFullscreenDialog(new ClanPvPReplayDialogContext(message.Metadata!.AssaultData!.AssaultId!));
    }
}
