using Murvel.Client.Interface;
using Murvel.Platform.Templates;

namespace Murvel.Client.Challenges;

/// <summary>How long it is until the arena opens.</summary>
public sealed class CanyonChallengeCooldownDialog : ModalDialogController
{
    [Authored] private TimerCoroutineController _timer;

    public override string DialogId => "canyon_challenge_cooldown";

    protected override void OnInit()
    {
    }

    protected override void OnShow()
    {
        _manager.LadderManager.CanyonLadderManager.IsUnlockedByLadder(out var seconds);
        _timer.Setup(seconds, "ui_arena_window_early_timer");
    }

    protected override void OnHide() => _timer.StopTimer();
}
