using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Shows two progresses side by side. There is no way out but to choose one.</summary>
[TypeKey<DialogController>("restore_progress")]
public sealed class RestoreProgressDialog : ModalDialogController
{
    [Authored] private ProfileProgressInfoView _first;
    [Authored] private ProfileProgressInfoView _second;
    [Authored] private Button _firstButton;
    [Authored] private Button _secondButton;

    private Action? _onFirstButtonClick;
    private Action? _onSecondButtonClick;
    private Action? _onClosed;

    /// <param name="onClosed">Something else has closed it, such as the player's end in a fight.</param>
    public void Setup(
        ProfileProgressInfo current, ProfileProgressInfo remote, Action? onFirstClick, Action? onSecondClick, Action? onClosed = null)
    {
        _first.Setup(current, isCurrentProfile: true);
        _second.Setup(remote, isCurrentProfile: false);
        (_onFirstButtonClick, _onSecondButtonClick, _onClosed) = (onFirstClick, onSecondClick, onClosed);
    }

    public override void SelectDefaultControl() => _firstButton.Select();

    protected override void OnInit()
    {
        Listen(_firstButton, nameof(Button.Clicked), () => Choose(_onFirstButtonClick));
        Listen(_secondButton, nameof(Button.Clicked), () => Choose(_onSecondButtonClick));
    }

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
        var onClosed = _onClosed;
        _onClosed = null;
        onClosed?.Invoke();
    }

    protected override void OnConfirmButtonClick()
    {
    }

    protected override void OnBackgroundButtonClick()
    {
    }

    protected override void OnNativeReturn()
    {
    }

    private void Choose(Action? onClick)
    {
        if (!IsShow)
            return;
        _manager.SoundManager.PlayClickSound();
        _onClosed = null;
        // The question whether the player is sure opens on top, and uncovers no window in between.
        onClick?.Invoke();
        Hide();
    }
}
