/*
 * Plays the animations around an arena wave. The start comes from the challenge controller's
 * countdown, the end from the ladder model's wave result, which fills in verdict, score and time
 * before its animation plays.
 */
using Murvel.Client.Items;
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Counts down to a wave, and tells how it ended.</summary>
public sealed class ArenaWaveIndicatorController : BattleHudPart
{
    [Authored] private UiAnimator _animator;
    [Authored] private Text _verdict;
    [Authored] private Text _scoreText;
    [Authored] private Text _timerText;

    protected override void OnInit()
    {
        // The model is taken once here, so the results heard are those of this run object.
        var run = Manager.LadderManager.CanyonLadderManager.Model;
        Listen(run, nameof(run.OnWaveFinish), OnWaveFinish);
        Listen(Battle.CanyonChallengeController, nameof(CanyonChallengeController.OnCountdownStart), () => _animator.Play("Start"));
    }

    private void OnWaveFinish(LadderCanyonChallengeWaveModel wave, int score)
    {
        var state = wave.WaveState;
        _verdict.SetLocalizedText((wave.IsComplete ? "ui_arena_wave_won" : "ui_arena_wave_lost").ToLocalized(wave.WaveNumber));
        _verdict.Color = Stage.Ui.Theme.Color(wave.IsComplete ? "accent" : "alert");
        _scoreText.SetNumber(score);
        // How long the wave lasted, as the difference of its two time stamps: 100 and 175 give 75.
        _timerText.SetLocalizedText(TextHelper.ParsTime(state.WaveEndTs - state.WaveStartTs, isShort: false));
        // Last, so that the texts are already right when the animation begins.
        _animator.Play(wave.IsComplete ? "Complete" : "Defeat");
    }
}
