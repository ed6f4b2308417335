/*
 * Runs the review prompt as a small state machine. OnInit registers the pages and OnShow starts at
 * Initial; from there the pages switch by themselves and call back here to end the prompt. A
 * review, feedback or a plain closing click goes through CloseDialog, which marks the player as
 * having answered and hides the window.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Asks whether the player likes the game: if so, for a review, and if not, for the reason.</summary>
[TypeKey<DialogController>("review")]
public sealed class ReviewDialogController : ModalDialogController
{
    [Authored] private List<ReviewDialogState> _states = [];

    private readonly UiFsm<DialogState> _fsm = new();

    /// <summary>What led to the question.</summary>
    public string ReviewId => _manager.ReviewManager.ReviewId;

    public void ShowPage(DialogState page) => _fsm.ChangeState(page);

    public void LeaveReview()
    {
        _manager.ReviewManager.SetIsRated();
        _manager.ReviewManager.RedirectToReview();
        PlaySound();
        CloseDialog();
    }

    public void SendFeedback(string description)
    {
        _manager.BugReporting.CreateUserReport("#UserFeedback", description);
        PlaySound();
        CloseDialog();
    }

    /// <summary>Whatever the answer was, there won't be another question.</summary>
    public void CloseDialog()
    {
        _manager.ReviewManager.SetIsRated();
        PlaySound();
        Hide();
    }

    public void PlaySound() => _manager.SoundManager.PlayClickSound();

    protected override void OnInit()
    {
        _fsm.Init(_manager);
        foreach (var state in _states)
        {
            // The pages' buttons call the dialog through this reference, so it is set before the
            // page joins the state machine.
            state.DialogController = this;
            _fsm.AddState(state);
        }
    }

    protected override void OnDispose() => _fsm.Dispose();

    protected override void OnShow() => _fsm.ChangeState(DialogState.Initial);

    protected override void OnHide() => _fsm.Hide();

    /// <summary>
    /// This handler and the next do nothing, so the prompt ends through its pages' buttons or the
    /// background.
    /// </summary>
    protected override void OnConfirmButtonClick()
    {
    }

    protected override void OnNativeReturn()
    {
    }

    /// <summary>
    /// The current page sends its own closing event first, while it is still current; CloseDialog
    /// comes after that.
    /// </summary>
    protected override void OnBackgroundButtonClick()
    {
        (_fsm.CurrentStateController as ReviewDialogState)?.SendCloseAnalytics();
        PlaySound();
        CloseDialog();
    }
}
