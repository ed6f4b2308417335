using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// A pop-up: it opens above all other windows and closes by its confirm button, a click beside it or the back key. Texts and
/// callbacks are set before <see cref="Show"/>.
/// </summary>
public abstract class ModalDialogController : DialogController
{
    /// <summary>Seconds, and pixels that the mouse may slip, between the two clicks of a pair.</summary>
    private const float DoubleClickTime = 0.35f, DoubleClickSlip = 8;

    [Authored] protected Button? _confirmButton;
    [Authored] protected Button? _backgroundButton;

    /// <summary>Its first clip plays when the pop-up opens, its second one when it closes.</summary>
    [Authored] protected UiAnimator? _dialogAnimation;

    private string _hideAnimationName = "";
    private string _showAnimationName = "";
    private (double Time, Vector2 Pointer) _opening;

    [NotAuthored]
    public bool IsShow { get; private set; }

    public override string OpenSound => UiSounds.ModalDialogOpen;

    /// <summary>The world waits until it is closed.</summary>
    protected virtual bool Pauses => false;

    protected virtual string ConfirmClick => UiSounds.ConfirmClick;

    protected virtual string CancelClick => UiSounds.CancelClick;

    /// <summary>A double click on what opened the pop-up ends on its background, and mustn't close it again.</summary>
    private bool IsSecondClick => Stage.Input.Released(MouseButton.Left) && Stage.Time.RealNow - _opening.Time < DoubleClickTime
        && Vector2.Distance(Stage.Input.MousePosition, _opening.Pointer) < DoubleClickSlip;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        Listen(_confirmButton, nameof(Button.Clicked), CallConfirmButtonClick);
        Listen(_backgroundButton, nameof(Button.Clicked), () =>
        {
            if (!IsSecondClick)
                CallBackgroundButtonClick();
        });
        _showAnimationName = _dialogAnimation?.Clips.ElementAtOrDefault(0)?.Name ?? "";
        _hideAnimationName = _dialogAnimation?.Clips.ElementAtOrDefault(1)?.Name ?? "";
    }

    public override void Dispose()
    {
        StopAll();
        base.Dispose();
    }

    public override void Show()
    {
        _manager.BenchmarkingController.Metrics.OnDialogLoadStarted();
        if (IsShow)
            return;
        IsShow = true;
        _opening = (Stage.Time.RealNow, Stage.Input.MousePosition);
        _manager.DialogsManager.OnDialogShown(this);
        if (Pauses)
            _manager.Engine?.AddPauseLock(this);
        if (_dialogAnimation is not null)
        {
            _canvasGroup.Alpha = 0;
            _dialogAnimation.Play(_showAnimationName);
        }
        PlayOnShowSound();
        base.Show();
        _manager.BenchmarkingController.Metrics.OnDialogLoadFinished();
    }

    public override void Hide()
    {
        if (!IsShow)
            return;
        if (!this.Alive())
            Stage.Log.Error("Hide() called on disposed dialog");
        // A disposed window has left the stack already.
        if (_manager is not null)
        {
            _manager.DialogsManager.OnDialogHidden(this);
            _manager.Engine?.ReleasePauseLock(this);
            PlayOnHideSound();
        }
        base.Hide();
        IsShow = false;
        if (_hideAnimationName.Length > 0)
            _dialogAnimation!.Play(_hideAnimationName);
    }

    /// <summary>A pop-up below others stays as it is: the topmost one's background covers it.</summary>
    public override void SetInteractible(bool interactible)
    {
        if (interactible)
            _manager.GamepadManager.GamepadNavigation.SetContext(Owner);
    }

    public override void SelectDefaultControl()
    {
        if (_confirmButton is { IsInteractable: true, Navigation: NavigationMode.Automatic })
            _confirmButton.Select();
        else
            base.SelectDefaultControl();
    }

    /// <summary>For every button that confirms. Clicks on a pop-up that is closing are ignored.</summary>
    protected void CallConfirmButtonClick()
    {
        if (IsShow)
            OnConfirmButtonClick();
    }

    protected void CallBackgroundButtonClick()
    {
        if (IsShow)
            OnBackgroundButtonClick();
    }

    protected virtual void OnConfirmButtonClick()
    {
        _manager.DialogsManager.PlaySound(ConfirmClick);
        Hide();
    }

    protected virtual void OnBackgroundButtonClick()
    {
        _manager.DialogsManager.PlaySound(CancelClick);
        Hide();
    }
}
