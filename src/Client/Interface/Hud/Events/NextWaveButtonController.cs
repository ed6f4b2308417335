using System.Collections;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Calls the next wave of a challenge. It is there while one can start, and may stay until its press has played.</summary>
public abstract class NextWaveButtonController : BattleHudPart
{
    /// <summary>Seconds.</summary>
    private const float PressAnimationDuration = 1.7f;

    [Authored] private Button _nextWaveButton;
    [Authored] private UiAnimator _animator;

    private Routine? _lateHide;

    protected abstract bool IsAtItsLocation { get; }

    /// <summary>Shows it again, too, when a press came to nothing.</summary>
    public void Refresh()
    {
        var can = CanStartNextWave();
        SetWanted(can);
        if (can)
        {
            _animator.Stop();
            _animator.SetTrigger("idle");
        }

        _nextWaveButton.Interactable = can;
    }

    protected abstract bool CanStartNextWave();

    protected abstract void Subscribe();

    protected abstract void StartNextWave();

    protected sealed override void OnInit()
    {
        SetWanted(false);
        if (!IsAtItsLocation)
            return;
        Listen(_nextWaveButton, nameof(Button.Clicked), OnClick);
        Subscribe();
        Refresh();
    }

    // Switched off, it couldn't wait any longer.
    protected override void OnEnable()
    {
        if (IsInited && _lateHide is not null)
            HideLate(0);
    }

    protected void RefreshUnlessHeld()
    {
        if (_lateHide is null)
            Refresh();
    }

    /// <summary>Lets the press play out before the button goes.</summary>
    protected void HideLate(float seconds = PressAnimationDuration)
    {
        _lateHide?.Stop();
        _lateHide = Run(Hide(seconds));
        _nextWaveButton.Interactable = CanStartNextWave();
    }

    private void OnClick()
    {
        if (!CanStartNextWave())
            return;
        _animator.SetTrigger("press");
        StartNextWave();
    }

    private IEnumerator Hide(float seconds)
    {
        yield return Wait.Seconds(seconds);
        _lateHide = null;
        Refresh();
    }
}
