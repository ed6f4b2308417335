/*
 * Previews the rewards of a ladder's division and opens the full list on a click. Init stores the
 * manager and wires the button; SetModel comes after it, since the cells are filled with that
 * manager.
 */
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Challenges;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Challenges;

/// <summary>The best rewards of the division, and the way to all of them.</summary>
public sealed class LadderFooterPanelController : ControllerBase
{
    [Authored] private LadderCellItemController[] _rewardCells;
    [Authored] private Button _rewardDialogButton;
    [Authored] private Text _descriptionLabel;

    private GameManager _manager = null!;
    /// <summary>
    /// The button reads this at the click, so the list opens for the latest model.
    /// </summary>
    private LadderModel? _model;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_rewardDialogButton, nameof(Button.Clicked),
            () => manager.DialogsManager.Get<LadderRewardsListDialog>()?.Show(_model!, null));
    }

    /// <summary>None hides it.</summary>
    public void SetModel(LadderModel? model)
    {
        _model = model;
        Owner.SetActive(model is not null);
        _descriptionLabel.SetTerm(model?.ViewDescription.ParticipationFooterTerm);
        // Rewards of the tiers are joined in tier order; a missing model or missing tiers give an
        // empty list.
        LadderCellItemController.Fill(_rewardCells, _manager, [.. model?.DivisionTiers?.Tiers.SelectMany(tier => tier.RewardViews) ?? []]);
    }
}
