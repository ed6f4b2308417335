using System.Collections;
using System.Globalization;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Storage;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>
/// The form of a report: what the player writes, and the picture that goes along. It closes only once the report has arrived, and what
/// couldn't be sent is there again at the next start.
/// </summary>
[TypeKey<DialogController>("bug_report")]
public sealed class BugReportDialog : ModalDialogController
{
    private const string SuccessTerm = "ui_bug_report_success";
    private const string DraftKey = "bug_report_draft_";

    /// <summary>What the server answers to somebody who reports without end.</summary>
    private const string TooMany = "too many reports";

    /// <summary>A summary has to be longer than this.</summary>
    private const int MinSymbols = 5;

    [Authored] private Text _warningEmail;
    [Authored] private Text _warningSummary;
    [Authored] private InputField _email;
    [Authored] private InputField _summary;
    [Authored] private InputField _description;
    [Authored] private RawImage _thumbnail;
    [Authored] private Text _notice;
    [Authored] private Button _cancel;

    private Action? _onClose;

    private UserReportingScript Service => _manager.BugReporting;

    private (string Name, InputField Field)[] Fields => [("email", _email), ("summary", _summary), ("description", _description)];

    /// <summary>Opens once a picture of the screen is taken.</summary>
    /// <param name="facts">Of the run that the report is about; none for this one.</param>
    /// <param name="onClose">Shows again what the form took the place of.</param>
    public void CreateReport(IReadOnlyDictionary<string, string>? facts = null, Action? onClose = null)
    {
        _onClose = onClose;
        Service.CreateUserReport(_ => Show(), facts);
    }

    public override void SelectDefaultControl() => _summary.Select();

    protected override void OnInit()
    {
        Listen(_cancel, nameof(Button.Clicked), Cancel);
        Listen(_email, nameof(InputField.FocusLost), SetSubmitAvailability);
        Listen(_summary, nameof(InputField.FocusLost), SetSubmitAvailability);
    }

    protected override void OnShow()
    {
        foreach (var (name, field) in Fields)
            field.Value = Stage.Preferences.GetString(DraftKey + name, field.Value);
        _thumbnail.Texture = Service.CurrentUserReport?.Screenshot;
        _thumbnail.Owner.SetActive(_thumbnail.Texture is not null);
        _notice.Term = "ui_bug_report_contents";
        SetSubmitAvailability();
    }

    protected override void OnHide()
    {
        _thumbnail.Texture = null;
        Service.CancelUserReport(); // However the window was closed, another report can be written.
        var onClose = _onClose;
        _onClose = null;
        onClose?.Invoke();
    }

    protected override void OnBackgroundButtonClick()
    {
    }

    protected override void OnNativeReturn() => Cancel();

    protected override void OnConfirmButtonClick()
    {
        if (Service.CurrentUserReport is not { } report)
            return;
        _manager.DialogsManager.PlaySound(ConfirmClick);
        (report.Email, report.Summary, report.Description) = (_email.Value, _summary.Value, _description.Value);
        _confirmButton?.SetBlocked("ui_bug_report_sending".ToLocalized(""));
        Service.SubmitUserReport((isStored, answer) =>
        {
            if (isStored)
                FileTicket(report, answer);
            OnSubmit(isStored, answer);
        });
        Run(ShowProgress());
    }

    private void FileTicket(UserReport report, string id) => _manager.SupportManager.SendReport(new(report.Summary, report.Description)
    {
        UserReportId = id, Email = report.Email, ScreenshotBytes = report.Screenshot is { } picture ? Png.Write(picture) : null,
    });

    private IEnumerator ShowProgress()
    {
        while (Service.IsSubmitting)
        {
            _notice.SetLocalizedText("ui_bug_report_sending".ToLocalized(Service.Progress.ToString("P", CultureInfo.InvariantCulture)));
            yield return null;
        }
    }

    private void SetSubmitAvailability()
    {
        var isEmailValid = TextHelper.IsValidEmail(_email.Value);
        var isSummaryLong = _summary.Value.Length > MinSymbols;
        _warningEmail.Owner.SetActive(!isEmailValid);
        _warningSummary.Owner.SetActive(!isSummaryLong);
        _confirmButton?.SetBlocked(
            !isSummaryLong ? "ui_bug_report_warning_summary".ToLocalized() : isEmailValid ? null : "ui_bug_report_warning_email".ToLocalized());
    }

    /// <param name="answer">The server's name for the report, or its reason not to take it.</param>
    private void OnSubmit(bool isStored, string answer)
    {
        if (!this.Alive())
            return;
        if (!isStored)
        {
            KeepDraft();
            _notice.Term = answer == TooMany ? "ui_bug_report_too_many" : "ui_bug_report_failed";
            SetSubmitAvailability();
            return;
        }

        ClearForm();
        Hide();
        _manager.UiManager.NotifyManager.ShowComplete(SuccessTerm.ToLocalized(), this.NoticePlace());
    }

    private void Cancel()
    {
        ClearForm();
        Hide();
    }

    /// <summary>The address stays: the player has only one.</summary>
    private void ClearForm()
    {
        _summary.Value = _description.Value = "";
        KeepDraft();
    }

    private void KeepDraft()
    {
        foreach (var (name, field) in Fields)
            Stage.Preferences.Set(DraftKey + name, field.Value);
        Stage.Preferences.Save();
    }
}
