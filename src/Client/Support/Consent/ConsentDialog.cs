using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Tells what is sent to whom, and asks whether it may be. Both answers are as easy to give.</summary>
[TypeKey<DialogController>("consent")]
public sealed class ConsentDialog : ModalDialogController
{
    [Authored] private Button _refuseButton;

    private Action<bool>? _onAnswer;

    /// <param name="onAnswer">Receives whether the player agrees.</param>
    public void Show(Action<bool> onAnswer)
    {
        _onAnswer = onAnswer;
        Show();
    }

    protected override void OnInit() => Listen(_refuseButton, nameof(Button.Clicked), () => End(false));

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }

    protected override void OnConfirmButtonClick() => End(true);

    protected override void OnBackgroundButtonClick()
    {
    }

    protected override void OnNativeReturn()
    {
    }

    private void End(bool agrees)
    {
        if (!IsShow)
            return;
        Hide();
        _onAnswer?.Invoke(agrees);
    }
}
