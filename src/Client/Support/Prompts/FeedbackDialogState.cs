/*
 * Collects the ticked reasons and the typed text, sends them to analytics, then hands them to the
 * dialog, which creates a user report and closes.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Support;

/// <summary>Reasons to tick, and room for others.</summary>
public sealed class FeedbackDialogState : ReviewDialogState
{
    [Authored] private Button _sendButton;
    [Authored] private InputField _feedbackInput;
    [Authored] private List<Toggle> _toggles = [];

    /// <summary>The reasons, in the order of the toggles.</summary>
    [Authored] private List<Text> _togglesLocalizes = [];

    public override DialogState StateType => DialogState.Feedback;

    /// <summary>
    /// Closing by the background passes on neither the ticked reasons nor the typed text.
    /// </summary>
    public override void SendCloseAnalytics() => Manager.AnalyticsManager.SendReviewFeedback(ReviewId, null, null, windowClosed: true);

    protected override void OnInit() => Listen(_sendButton, nameof(Button.Clicked), OnSendFeedbackClicked);

    protected override void OnShow()
    {
        Manager.AnalyticsManager.SendReviewFeedbackAppear(ReviewId);
        // Needs at least one toggle in the list; with none, the index would throw.
        _toggles[0].Select();
    }

    /// <summary>Whoever reads it may not know the player's language.</summary>
    private void OnSendFeedbackClicked()
    {
        // Zip pairs by position and stops at the shorter list, so a toggle without a label would
        // be left out.
        var reasons = _toggles.Zip(_togglesLocalizes).Where(static pair => pair.First.IsOn)
            .Select(static pair => Translator.GetTranslation(pair.Second.Term, Language.English)).ToList();
        // Analytics gets the reasons as "a;b;" and the typed text apart from them; the report gets
        // each on a line of its own, the typed text last.
        Manager.AnalyticsManager.SendReviewFeedback(
            ReviewId, string.Concat(reasons.Select(static reason => reason + ";")), _feedbackInput.Value, windowClosed: false);
        DialogController.SendFeedback(string.Join('\n', [.. reasons, _feedbackInput.Value]));
    }
}
