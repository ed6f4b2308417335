/*
 * Pages through the rewards of a ladder's divisions. Show stores the model and the tier to
 * highlight, OnShow opens the ladder's own division, and the buttons move by one from there.
 * ShowDivision does the work for each page and keeps the current number. OnHide drops the model,
 * after which ShowDivision does nothing.
 */
using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>The rewards of a ladder, a division to a page.</summary>
[TypeKey<DialogController>("ladder_rewards_list")]
public sealed class LadderRewardsListDialog : ModalDialogController
{
    private const string CurrentDivisionLabelId = "ui_ladders_current_division_label";

    [Authored] private LadderRewardsScrollListAdapter _tiers;
    [Authored] private LadderDivisionIconController _iconController;
    [Authored] private Button _previousDivisionButton;
    [Authored] private Button _nextDivisionButton;
    [Authored] private Text _divisionLabel;

    private LadderModel? _model;
    private LadderTier? _highlightTier;
    private int _currentDivision;

    public void Show(LadderModel model, LadderTier? highlightTier)
    {
        (_model, _highlightTier) = (model, highlightTier);
        // The fields have to be set first, because OnShow reads the model.
        Show();
    }

    public override void SelectDefaultControl() => Stage.Ui.SelectFirst(_tiers.Owner);

    protected override void OnInit()
    {
        _tiers.Init(_manager);
        Listen(_nextDivisionButton, nameof(Button.Clicked), () => ShowDivision(_currentDivision + 1));
        Listen(_previousDivisionButton, nameof(Button.Clicked), () => ShowDivision(_currentDivision - 1));
    }

    /// <summary>
    /// Without a model the number is 0, and ShowDivision returns at its first check.
    /// </summary>
    protected override void OnShow() => ShowDivision(_model?.Division ?? 0);

    protected override void OnHide() => (_model, _highlightTier) = (null, null);

    private void ShowDivision(int number)
    {
        // Both lookups have to succeed before anything changes, so an unknown division leaves the
        // page and its number as they were.
        if (_model?.GetTiersByDivision(number) is not { } tiers
            || _model.ViewDescription.GetDivisionDescription(number) is not { } division)
            return;

        _currentDivision = number;
        // The adapter compares each tier with these two, so the marks appear only on a page that
        // holds them.
        _tiers.SetModel(tiers.Tiers, _model.GetPlayerTier(), _highlightTier);
        _iconController.SetupView(division);
        _divisionLabel.Term = number == _model.Division ? CurrentDivisionLabelId : division.DivisionNameTerm;
        // With divisions 1 to 5, page 5 has no next button and page 1 no previous one.
        _nextDivisionButton.Owner.SetActive(number < _model.ViewDescription.MaxDivision);
        _previousDivisionButton.Owner.SetActive(number > _model.ViewDescription.MinDivision);
    }
}
