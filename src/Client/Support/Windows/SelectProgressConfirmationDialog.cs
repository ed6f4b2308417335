using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Shows the chosen progress once more before anything happens to the other.</summary>
[TypeKey<DialogController>("select_progress_confirmation")]
public sealed class SelectProgressConfirmationDialog : ModalDialogController
{
    [Authored] private ProfileProgressInfoView _progressInfoView;
    [Authored] private Button _cancelButton;
    [Authored] private Button _closeButton;

    private Action? _onConfirm;
    private Action? _onCancel;
    private Action? _onClosed;

    /// <param name="onClosed">Something else has closed it, such as the player's end in a fight.</param>
    public void Show(ProfileProgressInfo profile, bool isCurrentProfile, Action? onConfirm, Action? onCancel, Action? onClosed = null)
    {
        _progressInfoView.Setup(profile, isCurrentProfile);
        (_onConfirm, _onCancel, _onClosed) = (onConfirm, onCancel, onClosed);
        Show();
    }

    protected override void OnInit()
    {
        Listen(_cancelButton, nameof(Button.Clicked), () => End(_onCancel));
        Listen(_closeButton, nameof(Button.Clicked), () => End(_onCancel));
    }

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
        var onClosed = _onClosed;
        (_onConfirm, _onCancel, _onClosed) = (null, null, null);
        onClosed?.Invoke();
    }

    protected override void OnConfirmButtonClick() => End(_onConfirm);

    protected override void OnBackgroundButtonClick()
    {
    }

    protected override void OnNativeReturn() => End(_onCancel);

    /// <summary>Hiding forgets both actions, and the one that was taken may show this window again.</summary>
    private void End(Action? onEnd)
    {
        if (!IsShow)
            return;
        _manager.SoundManager.PlayClickSound();
        _onClosed = null;
        Hide();
        onEnd?.Invoke();
    }
}
