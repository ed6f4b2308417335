using System.Collections;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Calls the next wave of a challenge. It is there while one can start, and stays until its press has played.</summary>
public abstract class NextWaveButtonController : BattleHudPart
{
    /// <summary>Seconds.</summary>
    private const float PressAnimationDuration = 1.7f;

    [Authored] private Button _nextWaveButton;
    [Authored] private UiAnimator _animator;

    private Routine? _lateHide;

    protected abstract bool IsAtItsLocation { get; }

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

    protected override void OnEnable()
    {
        if (IsInited && _lateHide is not null)
            Run(HideAfter(0));
    }

    protected void Refresh()
    {
        _nextWaveButton.Interactable = CanStartNextWave();
        if (_lateHide is { IsDone: false })
            return;
        _lateHide = null;
        SetWanted(CanStartNextWave());
        _animator.Sample("press", 0);
    }

    private void OnClick()
    {
        if (!CanStartNextWave())
            return;
        _animator.SetTrigger("press");
        _lateHide?.Stop();
        _lateHide = Run(HideAfter(PressAnimationDuration));
        StartNextWave();
    }

    private IEnumerator HideAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        _lateHide = null;
        Refresh();
    }
}
