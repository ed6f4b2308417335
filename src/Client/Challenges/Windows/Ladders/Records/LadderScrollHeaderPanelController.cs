/*
 * Applies a ladder's view description to the column headings: each is shown or hidden by its own
 * flag, and the participant heading also takes its term from there. Init writes every flag anew,
 * so it can be called again for another ladder.
 */
using Murvel.Client.Core;
using Murvel.Model.Challenges;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Challenges;

/// <summary>The headings of a ranking's columns.</summary>
public sealed class LadderScrollHeaderPanelController : ControllerBase
{
    [Authored] private Text _place;
    [Authored] private Text _participant;
    [Authored] private Text _level;
    [Authored] private Text _points;
    [Authored] private Text _reward;

    public void Init(LadderModel model)
    {
        var view = model.ViewDescription.ScrollView;
        _place.Enabled = view.HeaderShowPosition;
        _participant.Enabled = view.HeaderShowParticipant;
        _participant.Term = view.HeaderParticipantTerm;
        _level.Owner.SetActive(view.HeaderShowLevel);
        _points.Enabled = view.HeaderShowPoints;
        _reward.Enabled = view.HeaderShowReward;
    }
}
