/*
 * Shows one defence slot as a card that can be chosen. The panel starts and ends its gear cells
 * and fuel cell together with itself. Clicks on its button or on a gear cell both raise Selected,
 * but the highlight changes only when the owner calls SetSelected. Building and DefenceSlot are
 * set from Show until Hide and null otherwise, so the owner can read from them which post was
 * chosen.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Company;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>A post: who holds it, with what, and for how long.</summary>
public sealed class DefenceOverviewUiPanelController : ControllerBase, ISelectableUiElement<DefenceOverviewUiPanelController>
{
    [Authored] private Text _header;
    [Authored] private Button _button;
    [Authored] private SceneObject _backgroundDefault;
    [Authored] private SceneObject _backgroundHighlight;
    [Authored] private Image _slotTypeIcon;
    [Authored] private Image _buildingIcon;
    [Authored] private Image _playerTypeIcon;
    [Authored] private Sprite _meleeSlotTypeSprite;
    [Authored] private Sprite _rangeSlotTypeSprite;
    [Authored] private Sprite _regularPlayerSprite;
    [Authored] private Sprite _vipPlayerSprite;
    [Authored] private DefenceOverviewUiFuelCellController _fuelCell;
    [Authored] private DefenceOverviewUiCellController[] _cells = [];

    private GameManager _manager = null!;

    public event Action<DefenceOverviewUiPanelController>? Selected;

    [NotAuthored] public ClanBuildingModel? Building { get; private set; }

    [NotAuthored] public DefenceSlot? DefenceSlot { get; private set; }

    public void Init(GameManager manager)
    {
        _manager = manager;
        _fuelCell.Init(manager);
        Listen(_button, nameof(Button.Clicked), Choose);
        foreach (var cell in _cells)
        {
            cell.Init(manager);
            // The gear cells have buttons of their own, so their clicks are led to the same
            // choice.
            Listen(cell, nameof(cell.OnClick), Choose);
        }
    }

    public void Show(ClanBuildingModel building, DefenceSlot slot)
    {
        // A panel may be given another post while it still shows one. Without this the old slot's
        // subscriptions and fuel routine would go on beside the new ones.
        Hide();
        (Building, DefenceSlot) = (building, slot);
        // A new post starts without highlight, whatever the panel showed before.
        SetSelected(false);
        _slotTypeIcon.Sprite = slot.Description.IsMelee ? _meleeSlotTypeSprite : _rangeSlotTypeSprite;
        _buildingIcon.SetSprite(building.Description.View.Sprite);
        // The member's id is read only when the post is held. Without a clan, or when the member
        // isn't found, the pattern fails and the regular sprite is used.
        var isVip = slot.HasCharacter && _manager.ClanManager.MyClan?.GetMember(slot.MemberUid!) is { IsVip: true };
        _playerTypeIcon.Sprite = isVip ? _vipPlayerSprite : _regularPlayerSprite;
        foreach (var cell in _cells)
            cell.Show(slot);
        _fuelCell.Show(slot);
        ListenWhileShown(slot, nameof(slot.OnCharacterChanged), UpdateVisual);
        UpdateVisual();
    }

    public void SetSelected(bool selected)
    {
        _backgroundHighlight.SetActive(selected);
        _backgroundDefault.SetActive(!selected);
    }

    public void Hide()
    {
        EndListeningWhileShown();
        foreach (var cell in _cells)
            cell.Hide();
        _fuelCell.Hide();
        (Building, DefenceSlot) = (null, null);
    }

    /// <summary>
    /// Hiding is enough to end the subscriptions made by Show and the fuel cell's routine.
    /// </summary>
    public void Dispose() => Hide();

    private void Choose() => Selected?.Invoke(this);

    private void UpdateVisual()
    {
        if (DefenceSlot is not { } slot)
            return;

        // An empty post gets a fixed text. The player's own post takes the name from the running
        // player, any other the name stored in the slot, or an empty one if there is none.
        _header.SetLocalizedText(
            !slot.HasCharacter ? "ui_clan_defence_no_defender".ToLocalized()
            : _manager.ShowWritten(slot.MemberUid == _manager.ClanManager.MyClan?.PlayerUid ? _manager.RunningPlayer.Name : slot.Name ?? ""));
    }
}
