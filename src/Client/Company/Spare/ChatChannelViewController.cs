/*
 * Shows one chat channel as a toggle with a name and a notification mark. Activate binds a channel
 * and shows the object, and Reset unbinds and hides it, so IsActive simply follows Channel.
 * Switching the toggle on clears the mark and raises ActivateChannel with the bound channel.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>A simpler tab of a channel, for places outside the chat's window.</summary>
public sealed class ChatChannelViewController : ControllerBase
{
    [Authored] private Text _name;
    [Authored] private Toggle _toggle;
    [Authored] private SceneObject _notify;

    /// <summary>The player has chosen it.</summary>
    public event Action<ChatChannelViewState>? ActivateChannel;

    public bool IsActive => Channel is not null;

    [NotAuthored] public ChatChannelViewState? Channel { get; private set; }

    public void Activate(ChatChannelViewState channel, string name)
    {
        Channel = channel;
        _name.SetLocalizedText(name);
        SetActiveNotify(channel.HasNotify);
        Owner.SetActive(true);
    }

    public void SetActiveNotify(bool value) => _notify.SetActive(value);

    public void Reset()
    {
        Channel = null;
        Owner.SetActive(false);
    }

    protected override void OnStart() => Listen(_toggle, nameof(Toggle.Changed), OnChanged);

    private void OnChanged(bool isOn)
    {
        // Switching off raises nothing, and neither does a toggle that changes while no channel is
        // bound, for instance after Reset.
        if (!isOn || Channel is not { } channel)
            return;

        SetActiveNotify(false);
        ActivateChannel?.Invoke(channel);
    }
}
