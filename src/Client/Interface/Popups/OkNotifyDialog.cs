using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>A notice that says whether it was confirmed.</summary>
[TypeKey<DialogController>("ok_notify")]
public class OkNotifyDialog : ModalDialogController
{
    private Action<bool>? _onOkClick;

    /// <param name="onOkClick">Receives true for the confirm button, false however else it was closed.</param>
    public void Show(Action<bool>? onOkClick)
    {
        _onOkClick = onOkClick;
        Show();
    }

    protected override void OnInit()
    {
    }

    protected override void OnDispose()
    {
    }

    protected override void OnShow()
    {
    }

    protected override void OnHide() => _onOkClick = null;

    // Hiding forgets the callback. It runs afterwards, so that it can open the window anew.
    protected override void OnConfirmButtonClick()
    {
        var onOkClick = _onOkClick;
        base.OnConfirmButtonClick();
        onOkClick?.Invoke(true);
    }

    protected override void OnBackgroundButtonClick()
    {
        var onOkClick = _onOkClick;
        base.OnBackgroundButtonClick();
        onOkClick?.Invoke(false);
    }

    protected override void OnNativeReturn() => OnBackgroundButtonClick();
}
