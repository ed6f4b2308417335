/*
 * Plays a sound and a message when the builder controller raises its repair event, and holds them
 * back while a dialog is open. The routine kept in _notice also guards against a second
 * announcement.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>Announces that all buildings were repaired, as soon as no window covers it.</summary>
public sealed class RepairNotifyController : BattleHudPart
{
    [Authored] private UiAnimator _animator;

    /// <summary>Seconds.</summary>
    [Authored] private float _delayAfterAnimationPlayingSecondsCount = 2;
    [Authored] private float _isDialogShownCheckingFrequencySecondsCount = 1;

    private Routine? _notice;

    protected override void OnInit() => Listen(Battle.BuilderController, nameof(BuilderController.OnRepairAllBuildings), Announce);

    private void Announce()
    {
        // True if there is no routine yet or the last one is done. Events that arrive while one
        // waits or plays are covered by it.
        if (_notice is not { IsDone: false })
            _notice = Run(Show());
    }

    private IEnumerator Show()
    {
        while (Battle.HasDialogs())
            yield return Wait.Seconds(_isDialogShownCheckingFrequencySecondsCount);
        Manager.SoundManager.PlaySound("sounds_builder_upgrade");
        _animator.Stop();
        _animator.SetTrigger("SpecialMessage");
        // Keeps the routine unfinished for this time, so that a new event can't restart the
        // message.
        yield return Wait.Seconds(_delayAfterAnimationPlayingSecondsCount);
    }
}
