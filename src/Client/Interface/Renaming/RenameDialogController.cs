/*
 * Edits a name for whichever strategy is passed to Show, which supplies the present name, the
 * limit, the price and the terms. Each change of the text runs UpdateStatusText, which shows
 * errors and blocks the confirm button. Confirming censors the name and takes one of three ways:
 * directly to the strategy, through a question while changes are free, or through the DonutDealer
 * with a cost. All three end in the strategy's ChangeName.
 */
using Murvel.Client.Shop;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Lets the player write a new name, and says what is wrong with it.</summary>
[TypeKey<DialogController>("rename")]
public sealed class RenameDialogController : ModalDialogController
{
    [Authored] private Text _renameLabel;
    [Authored] private Text _freeTimesLabel;
    [Authored] private Text _error;
    [Authored] private Text _nameLength;
    [Authored] private InputField _inputText;
    [Authored] private Button _cancelButton;

    private IRenameStrategy? _currentStrategy;

    /// <summary>
    /// The length, the checks and the name that is sent all come from this corrected text; only the
    /// stash keeps the text as it stands in the field.
    /// </summary>
    private string TypedName => TextHelper.CorrectString(Stage.Ui.Fonts.Regular, _inputText.Value).Replace("\0", "");

    private bool IsNameChanged => TypedName != _currentStrategy?.CurrentName;

    public void Show(IRenameStrategy strategy)
    {
        // Set before the window opens, because OnShow fills the controls from the strategy and
        // does nothing without one.
        _currentStrategy = strategy;
        _inputText.CharacterLimit = strategy.CharacterLimit;
        Show();
    }

    public override void SelectDefaultControl() => _inputText.Select();

    public override void RestoreDonutStash(ShopV2DonutContextStash? stash)
    {
        // Brings back what was typed before the shop took over. An empty name is ignored, so the
        // field keeps its value.
        if (stash is NameStash { Name.Length: > 0 } typed)
            _inputText.Value = typed.Name;
    }

    protected override void OnInit()
    {
        // Without angle brackets no name can smuggle a tag into the texts that show it.
        _inputText.Validator = (_, _, added) => added is '<' or '>' ? '\0' : TextHelper.CorrectChar(Stage.Ui.Fonts.Regular, added);
        Listen(_cancelButton, nameof(Button.Clicked), OnCloseClick);
        Listen(_inputText, nameof(InputField.Changed), (string _) => UpdateStatusText());
        // Submitting the field acts as a press of the confirm button.
        Listen(_inputText, nameof(InputField.Submitted), (string _) => { Stage.Ui.Submit(_confirmButton?.Owner); });
        Listen(_inputText, nameof(InputField.FocusLost), OnEndEdit);
    }

    protected override void OnShow()
    {
        if (_currentStrategy is not { } strategy)
            return;
        _renameLabel.Term = strategy.RenameLabelOverride ?? "ui_rename_dialog_caption";
        _inputText.Value = strategy.CurrentName;
        // The number of free changes means something only where changes are counted, and a
        // strategy can still hide it.
        _freeTimesLabel.Owner.SetActive(strategy.IsPaidRename() && strategy.ShowFreeRenameText);
        _freeTimesLabel.SetLocalizedText("ui_rename_free_attempts_text".ToLocalized(strategy.EstimatedFreeCount));
        UpdateStatusText();
        _inputText.ActivateInputField();
    }

    protected override void OnHide()
    {
    }

    protected override void OnConfirmButtonClick()
    {
        if (_currentStrategy is not { } strategy || !IsNameChanged)
            return;
        // Taken once, so that the name in the question is the very one that Accept applies,
        // whatever happens to the field meanwhile.
        var name = GetCorrectName();
        if (!strategy.IsPaidRename())
        {
            strategy.ChangeName(name);
            base.OnConfirmButtonClick();
        }
        else if (!strategy.IsFreeRenameLimitReached())
        {
            var question = (strategy.RenameConfirmFreeDescriptionOverride ?? "ui_rename_free_question_text").ToLocalized(name);
            // The window stays open behind the question, so a refusal leads back to the typed
            // name; Accept closes it.
            _manager.DialogsManager.Get<ShowMessageNotifyDialog>()?.ShowLocalizedConfirmCancel(
                "ui_rename_question_header".ToLocalized(), question, Accept);
        }
        else
        {
            // The dealer gets Accept to carry out the change, and a stash from which
            // RestoreDonutStash can refill the field.
            _manager.DialogsManager.DonutDealer.Handle("rename", strategy.Cost, Accept, new()
            {
                ModalDialogId = DialogId,
                Stash = new NameStash(_inputText.Value),
                LocalizedText = (strategy.RenameConfirmPaidDescriptionOverride ?? "ui_rename_question_text").ToLocalized(name),
                AnalyticsVia = strategy.AnalyticsSubSource,
                AnalyticsSubVia = strategy.AnalyticsSource,
                AnalyticsItem = strategy.AnalyticsSubSource,
                AnalyticsSubItem = strategy.AnalyticsSource,
            });
            base.OnConfirmButtonClick();
        }

        void Accept()
        {
            strategy.ChangeName(name);
            Hide();
        }
    }

    private string GetCorrectName() => _manager.Censor.CensorText(TypedName);

    /// <summary>Unless another control has been selected, which ends the typing, too.</summary>
    private void OnEndEdit()
    {
        if (Stage.Ui.Selected == _inputText.Owner)
            Stage.Ui.Select(null);
    }

    private void OnCloseClick()
    {
        _manager.SoundManager.PlayClickSound();
        Hide();
    }

    private void UpdateStatusText()
    {
        var name = TypedName;
        // Emptiness is tested first, so a text shows one error at a time.
        var error = name.Length == 0 ? "ui_rename_error_empty" : _manager.Censor.HasBadWords(name) ? "ui_rename_error_words" : null;
        _error.Term = error;
        _nameLength.Value = $"{name.Length}/{_inputText.CharacterLimit}";
        // An unchanged name blocks the button with a reason of its own but shows no error, since
        // the window opens in that state. With a limit of 20, a name of five letters shows 5/20
        // above.
        _confirmButton?.SetBlocked((error ?? (IsNameChanged ? null : "ui_rename_error_same"))?.ToLocalized());
    }

    private sealed record NameStash(string Name) : ShopV2DonutContextStash;
}
