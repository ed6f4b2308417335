/*
 * The page after a dislike, with two ways on. The feedback button switches the state machine to
 * the Feedback page; the other closes the whole dialog, which also marks the player as having
 * answered. Both clicks are sent to analytics before the page changes.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Support;

/// <summary>Would they say why not?</summary>
public sealed class DontLikeDialogState : ReviewDialogState
{
    [Authored] private Button _leaveFeedbackButton;
    [Authored] private Button _notNowButton;

    public override DialogState StateType => DialogState.DontLike;

    /// <summary>
    /// The dialog calls this when the background is clicked, so "close" stays distinct from the
    /// button's "cancel".
    /// </summary>
    public override void SendCloseAnalytics() => Manager.AnalyticsManager.SendReviewDislike(ReviewId, "close");

    protected override void OnInit()
    {
        Listen(_leaveFeedbackButton, nameof(Button.Clicked), LeaveFeedbackClicked);
        Listen(_notNowButton, nameof(Button.Clicked), NotNowClicked);
    }

    protected override void OnShow() => Manager.AnalyticsManager.SendReviewDislikeAppear(ReviewId);

    private void LeaveFeedbackClicked()
    {
        Manager.AnalyticsManager.SendReviewDislike(ReviewId, "report");
        StateController?.ChangeState(DialogState.Feedback);
    }

    private void NotNowClicked()
    {
        Manager.AnalyticsManager.SendReviewDislike(ReviewId, "cancel");
        DialogController.CloseDialog();
    }
}
