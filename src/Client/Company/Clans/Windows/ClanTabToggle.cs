using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Company;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>One tab of the clan's window. That of the player's clan shows its emblem and how many it has.</summary>
public sealed class ClanTabToggle : ControllerBase
{
    [Authored] private Toggle _toggle;
    [Authored] private ClanIconController? _iconController;
    [Authored] private Text? _membersCounterLabel;

    /// <summary>Its panel is to be shown, which begins anew if it is shown already.</summary>
    public event Action<ClanTabType>? OnSelect;

    [Authored] public ClanTabType Tab { get; private set; }

    public void Init(GameManager manager)
    {
        _iconController?.Init(manager);
        Listen(_toggle, nameof(Toggle.Changed), (bool isOn) =>
        {
            if (isOn)
                OnSelect?.Invoke(Tab);
        });
    }

    public void SetClan(ClanModel clan)
    {
        _iconController?.Set(clan.Icon);
        _membersCounterLabel?.SetLocalizedText(clan.GetMembersCounter());
    }

    public void Select()
    {
        if (_toggle.IsOn)
            OnSelect?.Invoke(Tab);
        else
            _toggle.IsOn = true;
    }
}
