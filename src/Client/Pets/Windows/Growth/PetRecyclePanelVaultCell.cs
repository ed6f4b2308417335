/*
 * A list cell that shows a pet's state together with the tokens it would bring. The pet's icons,
 * stars and name are bound to the status widget built in CreateWidget. The tokens are not part of
 * that widget: they change through ShowRecycleHighlight and HideRecycleHighlight, so a cell given
 * another pet needs its highlight refreshed too.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Story;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>A pet with the tokens that it would bring, and with what may make the player think again: its work, a favourite's mark.</summary>
public sealed class PetRecyclePanelVaultCell : PetListCell, IRecyclableHighlightPetCell, IPetTutorialHighlightCell
{
    [Authored] private Image _icon;
    [Authored] private PetRarityView _petRarity;
    [Authored] private Image _healthIndicator;
    [Authored] private Image _healthRegenIndicator;
    [Authored] private Image _elementIcon;
    [Authored] private Image _elementBg;
    [Authored] private SceneObject _favoriteIcon;
    [Authored] private StatusIconView _statusIconView;
    [Authored] private Image _activityIcon;
    [Authored] private SceneObject _rankStarsRoot;
    [Authored] private MurvelRankStarView _rankStarPrefab;
    [Authored] private Text _petName;
    [Authored] private Image _ratingIcon;
    [Authored] private MasteryTokenList _masteryTokens;
    [Authored] private TutorialUiHighlight _tutorialUiHighlight;

    public void SetTutorialHighlight(bool enable, string? localizationId, TextPosition textPosition, string? speakerIcon) =>
        _tutorialUiHighlight.SetEnabledWithText(enable, localizationId, textPosition, forceTop: true, speakerIcon);

    /// <summary>
    /// Works out the yield for this cell's pet alone, on each call. An empty cell asks for the
    /// yield of no pets.
    /// </summary>
    public void ShowRecycleHighlight() => _masteryTokens.Show(Manager, Player.GetRecycleYield(Model is null ? [] : [Model]));

    /// <summary>
    /// Passes the yield of an empty list, the same path that a cell without a pet takes, instead of
    /// switching the token list off.
    /// </summary>
    public void HideRecycleHighlight() => _masteryTokens.Show(Manager, Player.GetRecycleYield([]));

    /// <summary>
    /// The same _icon goes to AddPetIcon and to AddHealthIndicator, so whoever replaces that image
    /// has to change both calls.
    /// </summary>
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
