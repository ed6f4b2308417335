/*
 * Asks for a forced poll on a click and sends the dialog back to its loading page.
 */
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Challenges;

/// <summary>The server couldn't be reached.</summary>
public sealed class LeaderboardRetryState : LeaderboardState
{
    [Authored] private Button _retryButton;

    public override LeaderboardDialogState StateType => LeaderboardDialogState.Retry;

    protected override void OnInit() => Listen(_retryButton, nameof(Button.Clicked), OnRetryClick);

    private void OnRetryClick()
    {
        // The poll is asked for first, because the loading page reads its state as soon as it is
        // shown and returns here on an error.
        Ladders.PollingManager.Poll(force: true);
        if (IsStateActive)
            StateController!.ChangeState(LeaderboardDialogState.Loading);
    }
}
