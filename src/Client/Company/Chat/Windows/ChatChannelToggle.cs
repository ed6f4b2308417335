/*
 * Binds a tab to one channel at a time and reports when the player switches it on. Init comes
 * first, since Refresh needs the manager for the names of private talks. SetData then binds a
 * channel and shows the tab, Refresh redraws its name and dot, and Reset unbinds and hides it.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>The tab of a channel, with a dot for what is new in it.</summary>
public sealed class ChatChannelToggle : ControllerBase, ISelectableUiElement<ChatChannelViewState>
{
    [Authored] private Toggle _toggle;
    [Authored] private Text _label;
    [Authored] private SceneObject _notify;

    private GameManager _manager = null!;

    /// <summary>The player has chosen it.</summary>
    public event Action<ChatChannelViewState>? Selected;

    /// <summary>None while the tab is hidden.</summary>
    public ChatChannelViewState? ChannelViewState { get; private set; }

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_toggle, nameof(Toggle.Changed), (bool isOn) =>
        {
            // Switching off, or a tab without a channel, raises nothing.
            if (isOn && ChannelViewState is { } channel)
                Selected?.Invoke(channel);
        });
    }

    public void SetData(ChatChannelViewState channel)
    {
        ChannelViewState = channel;
        Refresh();
        Owner.SetActive(true);
    }

    public void Refresh()
    {
        if (ChannelViewState is not { } channel)
            return;

        _label.SetLocalizedText(channel is PrivateChatChannelViewState ? _manager.ShowWritten(channel.ChannelName) : channel.ChannelName);
        _notify.SetActive(channel.HasNotify);
    }

    /// <summary>Without telling that it was chosen.</summary>
    public void SetToggleIsOn(bool isOn) => _toggle.SetSilently(isOn);

    public void SetDisable(bool disable)
    {
        // Enabling also switches the tab off, so the owner must select the active one again
        // afterwards, as ChatDialog does through SetActiveChannel.
        _toggle.Interactable = !disable;
        SetToggleIsOn(false);
    }

    public void Reset()
    {
        ChannelViewState = null;
        Owner.SetActive(false);
    }
}
