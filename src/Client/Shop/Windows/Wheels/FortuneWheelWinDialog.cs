/*
 * Shows one prize and fades out when it is dismissed. Setup and SetOnCloseCallback prepare it; the
 * confirm button, the background and the native return all go through Close, which starts FadeOut.
 * OnHide then clears the state of the closing and runs the callback once.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Shows a prize.</summary>
[TypeKey<DialogController>("fortune_wheel_win")]
public sealed class FortuneWheelWinDialog : ModalDialogController
{
    private const float HideSeconds = 1.33f;

    [Authored] private TooltipItemCell _prize;
    [Authored] private UiAnimator _animator;

    private Action? _onClose;
    private Routine? _closing;

    public void Setup(SingleRewardInfo rewardInfo) => _prize.Show(rewardInfo);

    /// <summary>For the next time that it closes.</summary>
    public void SetOnCloseCallback(Action? callback) => _onClose = callback;

    protected override void OnInit() => _prize.Init(_manager);

    protected override void OnShow()
    {
        // A fade that was cut short may leave this trigger pending, and it would then hide the
        // window as it opens.
        _animator.ResetTrigger("Hide");
        _animator.SetTrigger("Show");
    }

    protected override void OnHide()
    {
        _closing?.Stop();
        _closing = null;
        // The field is emptied before the call, so a callback that opens the window again can set
        // a new one without losing it.
        var callback = _onClose;
        _onClose = null;
        callback?.Invoke();
    }

    protected override void OnConfirmButtonClick() => Close();

    protected override void OnBackgroundButtonClick() => Close();

    protected override void OnNativeReturn() => Close();

    private void Close()
    {
        // The first request starts the fade; another one during the fade hides the window at once.
        if (_closing is null)
            _closing = Run(FadeOut());
        else
            Hide();
    }

    private IEnumerator FadeOut()
    {
        _animator.SetTrigger("Hide");
        yield return Wait.Seconds(HideSeconds);
        Hide();
    }
}
