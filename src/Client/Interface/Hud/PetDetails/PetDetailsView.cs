/*
 * Holds the scene references of the card and wires them into a StatusWidget; the view itself keeps
 * no pet. CreateWidget chains one Add call after another, handing each the images, texts and
 * tooltips that belong together. PetDetailsPanelController keeps the result, binds pets or presets
 * to it and disposes it. The rename button and strategy come from that controller, and it also
 * switches the added power on and off through this view.
 */
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The pictures and texts of a pet's card, which a status widget fills.</summary>
public sealed class PetDetailsView : Component
{
    /// <summary>
    /// Goes to the widget along with _bgRarities through two AddPetRarity calls, so both sets
    /// follow the same pet.
    /// </summary>
    [Authored] private PetRarityView[] _petRarityViews;
    [Authored] private BackRaritySpriteController[] _bgRarities;
    /// <summary>
    /// Optional: a card laid out without it gets no favourite mark, as CreateWidget checks for
    /// null.
    /// </summary>
    [Authored] private PetFavoriteButtonController? _favoriteButton;
    [Authored] private Image _avatarIcon;
    [Authored] private Image _elementBg;
    [Authored] private Image _elementBgShiny;

    /// <summary>Behind the portrait of a premium pet.</summary>
    [Authored] private SceneObject _avatarLayoutPremium;
    [Authored] private Image _gender;
    [Authored] private Text _name;
    /// <summary>
    /// Handed over with the name, the rename button and the strategy, which the widget takes as one
    /// group.
    /// </summary>
    [Authored] private SceneObject _renameIconObject;
    [Authored] private Image _fightClassIcon;
    [Authored] private Text _fightClassName;
    [Authored] private Text _levelLabel;
    [Authored] private Text _maxLevelLabel;
    [Authored] private Image _levelProgressBar;
    [Authored] private SceneObject _levelLockIcon;
    [Authored] private TooltipProviderController _levelTooltip;
    [Authored] private SceneObject _rankStarsRoot;
    [Authored] private MurvelRankStarView _rankStarPrefab;
    [Authored] private TooltipProviderController _rankStarTooltip;
    [Authored] private Image _elementIcon;
    [Authored] private Text _elementLabel;
    [Authored] private Image _elementLabelBg;
    [Authored] private TooltipProviderController _elementTooltip;
    /// <summary>
    /// Current health, maximum and the sign between them are separate texts, and the widget gets
    /// all three with the bar.
    /// </summary>
    [Authored] private Text _healthLabel;
    [Authored] private Text _healthMaxLabel;
    [Authored] private Text _healthDelimiterLabel;
    [Authored] private Image _healthBar;
    [Authored] private Image _healthBarBg;
    /// <summary>
    /// Optional like the favourite button; without it CreateWidget returns the widget with no
    /// hunger bar added.
    /// </summary>
    [Authored] private PetHungerStatController? _hungerBar;
    /// <summary>
    /// Its owner is passed as well as the image, so the widget can reach the whole object and not
    /// just the picture.
    /// </summary>
    [Authored] private Image _activityIcon;
    [Authored] private TooltipProviderController _activityTooltip;
    /// <summary>
    /// One prefab serves perks, works and attacks, so a change to it shows in all three lists.
    /// </summary>
    [Authored] private TooltipPropertyViewController _chipPrefab;
    [Authored] private SceneObject _attackItemsRoot;
    [Authored] private SceneObject _perkItemsRoot;
    /// <summary>
    /// Perks and works each have a placeholder for an empty list; AddPetAttacks is given none.
    /// </summary>
    [Authored] private SceneObject _perkEmptyPlaceholder;
    [Authored] private SceneObject _workItemsRoot;
    [Authored] private SceneObject _worksEmptyPlaceholder;
    [Authored] private PetRatingController _petRating;
    [Authored] private TooltipProviderController _petRatingTooltip;
    [Authored] private Text _powerValue;
    /// <summary>
    /// May be absent, in which case SetAddedPowerVisible does nothing and AddPetPower receives
    /// null.
    /// </summary>
    [Authored] private Text? _addPowerValue;
    [Authored] private TooltipStatPropertyController _appetiteProperty;
    [Authored] private TooltipStatPropertyController _chargeSpeedProperty;
    [Authored] private TooltipStatPropertyController _healthFluctProperty;
    [Authored] private TooltipStatPropertyController _strengthFluctProperty;
    [Authored] private TooltipStatPropertyController _catchResistanceProperty;

    /// <summary>What gear adds would only confuse beside the power of the next level.</summary>
    public void SetAddedPowerVisible(bool isVisible) => _addPowerValue?.Owner.SetActive(isVisible);

    /// <summary>
    /// The caller owns the widget and has to dispose it. The authored references are passed on
    /// here, so they must be filled before the call.
    /// </summary>
    public StatusWidget CreateWidget(GameManager manager, Button renameButton, IRenameStrategy rename, bool showPowerBuffs)
    {
        var widget = new StatusWidget(manager, "details_panel")
            .AddHealthBarWithDigits(_healthBar, _healthBarBg, _healthLabel, _healthMaxLabel, _healthDelimiterLabel)
            .AddElementView(_elementIcon, _elementLabel, _elementLabelBg, useRhombusIcon: true, _elementTooltip)
            .AddPetIconFromTooltip(_avatarIcon)
            .AddElementBg(_elementBg, _elementBgShiny, _avatarLayoutPremium)
            .AddPetLevelProgress(_levelLabel, _maxLevelLabel, _levelProgressBar, _levelLockIcon, _levelTooltip)
            .AddPetRank(_rankStarsRoot, _rankStarPrefab, _rankStarTooltip)
            .AddPetRarity(_petRarityViews)
            .AddPetRarity(_bgRarities)
            .AddPetRating(_petRating, _petRatingTooltip)
            .AddPetPower(_powerValue, _addPowerValue, showPowerBuffs)
            .AddPetGender(_gender)
            .AddPetPerks(_chipPrefab, _perkItemsRoot, _perkEmptyPlaceholder)
            .AddPetWorks(_chipPrefab, _workItemsRoot, null, _worksEmptyPlaceholder)
            .AddPetAttacks(_attackItemsRoot, _chipPrefab)
            .AddPetName(_name, renameButton, _renameIconObject, rename)
            .AddHealthFluctProperty(_healthFluctProperty)
            .AddStrengthFluctProperty(_strengthFluctProperty)
            .AddChargeSpeedProperty(_chargeSpeedProperty)
            .AddCatchResistanceProperty(_catchResistanceProperty)
            .AddAppetiteProperty(_appetiteProperty)
            .AddFightClassView(_fightClassName, _fightClassIcon)
            .AddPetActivity(_activityIcon.Owner, _activityIcon, null, showInPocket: true, _activityTooltip);
        if (_favoriteButton is not null)
            widget.AddFavoriteMarkInteractable(_favoriteButton);
        return _hungerBar is null ? widget : widget.AddPetHungerBar(_hungerBar);
    }
}
