/*
 * Invites to a survey and reports to analytics when the invitation appears and how it is answered:
 * "like" for the confirm button, "close" for the background click. Confirming opens the link and
 * hides the window itself, without the base handler. Whatever the answer, OnHide marks the survey
 * as passed.
 */
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Invites the player to a survey on the web, once.</summary>
[TypeKey<DialogController>("questionnaire")]
public sealed class QuestionnaireDialog : ModalDialogController
{
    private const string SurveyEventName = "survey";

    [Authored] private Button _cancelButton;

    protected override string ConfirmClick => UiSounds.Click;

    protected override string CancelClick => UiSounds.Click;

    protected override void OnInit() => Listen(_cancelButton, nameof(Button.Clicked), CallBackgroundButtonClick);

    protected override void OnShow() => _manager.AnalyticsManager.SendReviewFeedbackAppear(SurveyEventName);

    protected override void OnHide() => _manager.QuestionnaireManager.SetQuestionnairePassed();

    protected override void OnConfirmButtonClick()
    {
        _manager.AnalyticsManager.SendLeaveReview(SurveyEventName, "like");
        _manager.DialogsManager.PlaySound(ConfirmClick);
        // Read before Hide, which marks the questionnaire as passed. A null or empty link opens
        // nothing, but the window still closes.
        if (_manager.QuestionnaireManager.GetLink() is { Length: > 0 } link)
            StoreConfig.OpenUrl(link);
        Hide();
    }

    protected override void OnBackgroundButtonClick()
    {
        _manager.AnalyticsManager.SendLeaveReview(SurveyEventName, "close");
        base.OnBackgroundButtonClick();
    }
}
