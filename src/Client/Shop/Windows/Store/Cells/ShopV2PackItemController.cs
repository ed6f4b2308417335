/*
 * Fills one cell from either a shop item or a reward. Both public Setup overloads go through the
 * private Show, which resets the common look, and then add rarity, rating, element and pet
 * details. Item and _reward exclude each other, and the tooltip comes from the one that is set.
 * Availability, the selection frame and the ring together decide how opaque the icon is, so a
 * change to one of them ends in UpdateState. Init comes first, as Setup uses the manager.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Model.Shop;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Shop;

/// <summary>One thing that a pack or a reward gives.</summary>
public sealed class ShopV2PackItemController : ControllerBase, IInstantiableUiElement, ITooltipInfoProvider, ISelectHandler
{
    [Authored] private Button _selectionButton;
    [Authored] private CanvasGroup _group;
    [Authored] private Image _icon;
    [Authored] private Text _count;
    [Authored] private CellCommonController _cellCommon;
    [Authored] private SceneObject _dnaMark;
    [Authored] private SceneObject _selectionFrame;
    [Authored] private SceneObject _bonusElement;
    [Authored] private InventoryCellRateController _rate;
    [Authored] private InventoryCellElementController _element;
    [Authored] private ShopV2PetItemController _petItemController;

    private GameManager _manager = null!;
    private RewardDescription? _reward;
    /// <summary>
    /// The last availability given, kept so that a change of selection or ring can work out the
    /// dimming again without asking the host.
    /// </summary>
    private bool _isActive;
    private bool _hasRing;

    public event Action<ShopV2PackItemController>? OnClick;

    [NotAuthored] public ShopV2ItemModel? Item { get; private set; }

    /// <summary>Its host says which cell is selected, and not the ring of the keys.</summary>
    [NotAuthored] public bool ExternalSelectionControl { get; set; }

    public void Init(GameManager manager)
    {
        _manager = manager;
        _petItemController.Init(manager);
        Listen(_selectionButton, nameof(Button.Clicked), () => OnClick?.Invoke(this));
    }

    /// <param name="allowSelection">Otherwise clicks go to what lies behind it.</param>
    public void Setup(ShopV2ItemModel item, bool allowSelection = true, ShopV2PackModel? pack = null, ShopV2PetItemViewParams? pet = null)
    {
        (Item, _reward) = (item, null);
        // A waystone has no picture of its own.
        Show(item.GetIcon() ?? pack?.Description.Icon, item.GetCodexPet(), item.IsAmountShown() ? item.GetFormattedAmount() : "", allowSelection);
        _cellCommon.Setup(_manager, item, item.GetRarity());
        // Without a pack or a view this is false. The big icon also gives way while the shop
        // dialog is the fullscreen one.
        var isBig = pack?.Description.View is { IsBigRatingIcon: true }
            && _manager.DialogsManager.GetFullscreenDialog() is not ShopV2Dialog;
        _rate.SetRate(item.CalculateRating(), isBig);
        _element.SetStackDescription(item.GetStackDescription(), item.IsAmountShown());
        // Parameters from the caller win over those read from the item. For an item that is no pet
        // both may be null, which hides the pet view.
        _petItemController.Setup(pet ?? ShopV2PetItemViewParams.From(item), pack);
    }

    public void Setup(RewardDescription reward)
    {
        (Item, _reward) = (null, reward);
        // An amount of 5 gives "5", while 1 or a hidden counter gives an empty text. The same text
        // decides below whether the element shows an amount.
        var count = reward.GetAmount() > 1 && !reward.HideCounter ? reward.GetAmount().ToStringLookup() : "";
        Show(reward.GetIcon(_manager.RunningWorld), reward.CodexPet, count, allowSelection: true);
        _cellCommon.Setup(reward.GetRarity(_manager.RunningPlayer.BattlepassLevel));
        _rate.SetRate(null, bigIconRequired: false);
        _element.SetStackDescription(reward.Item, count.Length > 0);
        _petItemController.Setup(null, null);
    }

    /// <summary>What can't be bought is dimmed, unless the player looks at it.</summary>
    public void UpdateState(bool isActive)
    {
        _isActive = isActive;
        // An unavailable cell gets 0.5, but 1 once its frame is shown. The ring has the same
        // effect unless the host controls selection.
        _icon.SetAlpha(_isActive || _selectionFrame.ActiveSelf || (_hasRing && !ExternalSelectionControl) ? 1 : 0.5f);
    }

    public void OnSelect() => SetRing(true);

    public void OnDeselect() => SetRing(false);

    public void SetSelected(bool selected)
    {
        // The frame changes first because UpdateState reads whether it is active.
        _selectionFrame.SetActive(selected);
        UpdateState(_isActive);
    }

    public void SetBonusElementActive(bool isActive) => _bonusElement.SetActive(isActive);

    public ITooltipModel? GetTooltipModel() => Item?.GetTooltip() ?? _reward?.GetTooltipModel(_manager.RunningWorld);

    private void SetRing(bool hasRing)
    {
        _hasRing = hasRing;
        UpdateState(_isActive);
    }

    private void Show(string? icon, PetCodexRecordDescription? dnaOf, string count, bool allowSelection)
    {
        Owner.SetActive(true);
        // The icon of the pet's skin, not shiny, takes precedence over the one passed in.
        _icon.SetSprite(dnaOf?.PetSkin.GetIcon(isShiny: false) ?? icon);
        _dnaMark.SetActive(dnaOf is not null);
        _count.SetLocalizedText(count);
        _selectionButton.Enabled = _group.BlocksInput = allowSelection;
        // A host that controls selection keeps its frame when the cell is filled again.
        if (!ExternalSelectionControl)
            SetSelected(false);
        SetBonusElementActive(false);
        // A filled cell starts out as available, so a caller that wants it dimmed calls
        // UpdateState after Setup.
        UpdateState(true);
    }
}
