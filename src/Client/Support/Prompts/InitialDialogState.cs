/*
 * The first page, with two answers. A like goes to LeaveReview, which redirects to the review and
 * closes the dialog; a dislike moves the state machine on to the DontLike page and leaves the
 * dialog open. Both are sent to analytics before they are acted on.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Support;

/// <summary>Does the player like the game?</summary>
public sealed class InitialDialogState : ReviewDialogState
{
    [Authored] private Button _likeButton;
    [Authored] private Button _dontLikeButton;

    public override DialogState StateType => DialogState.Initial;

    /// <summary>
    /// The outcome beside "like" and "dislike": the dialog calls this when the background is
    /// clicked.
    /// </summary>
    public override void SendCloseAnalytics() => Manager.AnalyticsManager.SendLeaveReview(ReviewId, "close");

    protected override void OnInit()
    {
        Listen(_likeButton, nameof(Button.Clicked), LikeButtonClicked);
        Listen(_dontLikeButton, nameof(Button.Clicked), DontLikeButtonClicked);
    }

    protected override void OnShow() => Manager.AnalyticsManager.SendReviewAppear(ReviewId);

    private void LikeButtonClicked()
    {
        Manager.AnalyticsManager.SendLeaveReview(ReviewId, "like");
        DialogController.LeaveReview();
    }

    private void DontLikeButtonClicked()
    {
        Manager.AnalyticsManager.SendLeaveReview(ReviewId, "dislike");
        StateController?.ChangeState(DialogState.DontLike);
    }
}
