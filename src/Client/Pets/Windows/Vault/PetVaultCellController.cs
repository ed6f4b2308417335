using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Story;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>A place in the vault.</summary>
public sealed class PetVaultCellController : PetListCell, IPetNewBadgePetCell, IPetTutorialHighlightCell, IRecyclableHighlightPetCell
{
    private const float UnavailableAlpha = 0.5f;

    [Authored] private CanvasGroup _contentRoot;
    [Authored] private Image _icon;
    [Authored] private PetRarityView _petRarity;
    [Authored] private Image _healthIndicator;
    [Authored] private Image _healthRegenIndicator;
    [Authored] private Image _elementIcon;
    [Authored] private Image _elementBg;
    [Authored] private SceneObject _favoriteIcon;
    [Authored] private StatusIconView _statusIconView;
    [Authored] private Image _activityIcon;
    [Authored] private SceneObject _newMarker;
    [Authored] private TutorialUiHighlight _tutorialUiHighlight;
    [Authored] private SceneObject _rankStarsRoot;
    [Authored] private MurvelRankStarView _rankStarPrefab;
    [Authored] private Text _petName;
    [Authored] private Image _ratingIcon;
    [Authored] private SceneObject _upgradeMarker;
    [Authored] private SceneObject _greenHighlight;
    [Authored] private SceneObject _recyclePetPanel;

    /// <summary>Has the key that chooses a murvel.</summary>
    [Authored] private SceneObject _chooser;
    [Authored] private MasteryTokenList _masteryTokens;

    /// <summary>What can't be chosen is pale.</summary>
    public void SetInteractable(bool interactable)
    {
        _contentRoot.Alpha = interactable ? 1 : UnavailableAlpha;
        (_contentRoot.Interactable, _contentRoot.BlocksInput) = (interactable, interactable);
    }

    public override void SetModel(PetModel? pet)
    {
        base.SetModel(pet);
        SetSelected(false);
    }

    /// <param name="yellow">For cells that have such a frame, too; this one hasn't.</param>
    public void SetHighlight(bool green, bool yellow) => _greenHighlight.SetActive(green);

    /// <summary>The green frame, until the cell gets its next pet.</summary>
    public void SetSelected(bool active) => _greenHighlight.SetActive(active);

    public void ShowChooser(bool show) => _chooser.SetActive(show);

    public void SetNewBadge(bool isNew) => _newMarker.SetActive(isNew);

    public void SetUpgradeMarker(bool active) => _upgradeMarker.SetActive(active);

    public void SetTutorialHighlight(bool enable, string? localizationId, TextPosition textPosition, string? speakerIcon) =>
        _tutorialUiHighlight.SetEnabledWithText(enable, localizationId, textPosition, forceTop: true, speakerIcon);

    public void ShowRecycleHighlight()
    {
        if (Model is null)
            return;

        _recyclePetPanel.SetActive(true);
        _masteryTokens.Show(Manager, Player.GetRecycleYield([Model]));
    }

    public void HideRecycleHighlight() => _recyclePetPanel.SetActive(false);

    protected override void OnInit()
    {
        base.OnInit();
        SetInteractable(true);
        IsInSight = false;
    }

    protected override void ShowPet(PetModel? pet)
    {
        base.ShowPet(pet);
        _contentRoot.Owner.SetActive(pet is not null);
    }

    protected override StatusWidget CreateWidget() => new StatusWidget(Manager, "console", 16)
        .AddPetActivity(_activityIcon.Owner, _activityIcon, null, showInPocket: true)
        .AddPetStatus(_statusIconView)
        .AddPetIcon(_icon)
        .AddElementView(_elementIcon, _elementBg)
        .AddPetRank(_rankStarsRoot, _rankStarPrefab)
        .AddFavoriteMark(_favoriteIcon)
        .AddHealthIndicator(_healthIndicator, _healthRegenIndicator, _icon)
        .AddPetRarity(_petRarity)
        .AddPetName(_petName, _petName.Owner)
        .AddPetRating(_ratingIcon, forCard: true);
}
