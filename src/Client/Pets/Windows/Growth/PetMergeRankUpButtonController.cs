/*
 * Shows the price of a rank-up with two rows of stars, one for the rank held and one for the next.
 * OnInit builds both rows, so PetMergeDialog calls Init first, then Show whenever its view
 * changes, and listens to Button itself.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>The rank that a pet has and the next, with the button that buys it.</summary>
public sealed class PetMergeRankUpButtonController : HudPart
{
    [Authored] private Text _priceText;
    [Authored] private SceneObject _currentStarsRoot;
    [Authored] private SceneObject _rankStarsRoot;
    [Authored] private MurvelRankStarView _rankStarPrefab;
    [Authored] private Text _rankLabel;

    private MurvelRankStarsViewController _currentStars = null!;
    private MurvelRankStarsViewController _starsView = null!;

    [Authored] public Button Button { get; private set; }

    /// <summary>
    /// The offered rank is one above the current: 2 gives a plain row of 2, and a glowing row and
    /// label for 3. No upper limit is checked here; the caller asks CanRankUp first.
    /// </summary>
    public void Show(int currentRank, int price)
    {
        _priceText.SetNumber(price);
        _rankLabel.SetLocalizedText("ui_pet_rank".ToLocalized(currentRank + 1));
        _currentStars.SetRank(currentRank);
        _starsView.SetRank(currentRank + 1, enableGlow: true);
    }

    protected override void OnInit()
    {
        _currentStars = new(Manager, _currentStarsRoot, _rankStarPrefab);
        _starsView = new(Manager, _rankStarsRoot, _rankStarPrefab);
    }
}
