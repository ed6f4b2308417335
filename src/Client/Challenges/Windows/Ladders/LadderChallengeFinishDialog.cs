/*
 * Presents the score of a finished run together with the ladder it belongs to. Show stores both
 * and opens the dialog; OnShow writes the score into the ladder and then picks one of three
 * outcomes. The leaderboard button closes this dialog and opens the full list for the same ladder.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Challenges;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>Closes a run through the spirit cave: its score, and where that puts the player.</summary>
[TypeKey<DialogController>("ladder_challenge_finish")]
public sealed class LadderChallengeFinishDialog : ModalDialogController
{
    [Authored] private Image _headerIcon;
    [Authored] private Text _descriptionText;
    [Authored] private Text _earnedScoreLabel;
    [Authored] private Text _requredScoreLabel;
    [Authored] private SceneObject _ladderRoot;
    [Authored] private SceneObject _qualificationCompleteRoot;
    [Authored] private LadderRecordView _ladderRecordView;
    [Authored] private LadderScrollHeaderPanelController _scrollHeader;
    [Authored] private Button _openLeaderboard;

    /// <summary>
    /// Set by Show and cleared on hide, so the dialog doesn't hold on to a ladder between uses.
    /// </summary>
    private LadderModel? _model;
    private int _score;

    public void Show(int score, LadderModel model)
    {
        (_score, _model) = (score, model);
        Show();
    }

    protected override void OnInit()
    {
        _ladderRecordView.Init(_manager);
        Listen(_openLeaderboard, nameof(Button.Clicked), OnOpenLeaderboardClick);
    }

    protected override void OnShow()
    {
        if (_model is not { } ladder)
            return;

        _headerIcon.ShowSprite(ladder.ViewDescription.ChallengeFinishDialog.HeaderIcon);
        _descriptionText.Term = ladder.ViewDescription.ChallengeFinishDialog.DescriptionTerm;
        _scrollHeader.Init(ladder);
        _earnedScoreLabel.SetNumber(_score);
        // Has to come before the lines below, so that they read the ladder with this score in it.
        ladder.SetPlayerScore(_score);

        // Exactly one block shows. With 100 needed, a score of 80 shows the required score; 100
        // without a record in the ladder shows the completed qualification; 100 with a record
        // shows the player's place.
        var (isEnough, isRanked) = (_score >= ladder.QualificationScore, ladder.PlayerRecordIfHasInLadderRecords is not null);
        _requredScoreLabel.Owner.SetActive(!isEnough);
        _requredScoreLabel.SetLocalizedText("ui_ladder_canyon_qualification_score_counter".ToLocalized(_score, ladder.QualificationScore));
        _qualificationCompleteRoot.SetActive(isEnough && !isRanked);
        _ladderRoot.SetActive(isEnough && isRanked);
        if (isEnough && isRanked)
            _ladderRecordView.ShowPlayer(ladder);
    }

    protected override void OnHide() => _model = null;

    private void OnOpenLeaderboardClick()
    {
        // Built before Hide, because OnHide clears the model that the id comes from.
        var context = new LeaderboardDialogContext(_model?.LadderViewId);
        Hide();
        _manager.DialogsManager.ShowFullscreenDialog(context);
    }
}
