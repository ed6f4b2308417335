/*
 * Each time it is shown, takes the remaining seconds from CanyonLadderManager and runs a timer on
 * them until it is hidden.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>How long it is until the arena opens.</summary>
[TypeKey<DialogController>("canyon_challenge_cooldown")]
public sealed class CanyonChallengeCooldownDialog : ModalDialogController
{
    [Authored] private TimerCoroutineController _timer;

    protected override void OnInit()
    {
    }

    protected override void OnShow()
    {
        // Only the seconds matter here; the returned answer is dropped.
        _manager.LadderManager.CanyonLadderManager.IsUnlockedByLadder(out var seconds);
        _timer.Setup(seconds, "ui_arena_window_early_timer");
    }

    protected override void OnHide() => _timer.StopTimer();
}
