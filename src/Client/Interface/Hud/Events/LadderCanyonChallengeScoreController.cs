/*
 * Turns the events of a ladder run into points for the LadderScoreView and a countdown for the
 * timer. Follow ties the kills and the timer to one wave, from its start to its finish. The
 * model's score is taken over whole on activation and at each wave start; in between, points are
 * worked out here and added. Killed bosses are paid in OnKill, hurt ones when a wave ends
 * incomplete.
 */
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Shared.Data;
using Murvel.Shared.Formulas;

namespace Murvel.Client.Interface;

/// <summary>The score and the timer of a run in the arena.</summary>
public sealed class LadderCanyonChallengeScoreController : HudPart
{
    [Authored] private LadderScoreView _score;
    [Authored] private LadderCanyonChallengeTimerController _timer;

    private LadderCanyonChallengeWaveModel? _wave;

    private LadderCanyonChallengeModel Challenge => Manager.LadderManager.CanyonLadderManager.Model;

    protected override void OnInit()
    {
        _timer.Init(Manager);
        Listen(Challenge, nameof(Challenge.OnChallengeStart), Activate);
        Listen(Challenge, nameof(Challenge.OnChallengeFinish), () => SetWanted(false));
        Listen(Challenge, nameof(Challenge.OnReset), () => SetWanted(false));
        Listen(Challenge, nameof(Challenge.OnWaveStart), OnWaveStart);
        Listen(Challenge, nameof(Challenge.OnWaveFinish), OnWaveFinish);
        // A run that is already under way won't raise OnChallengeStart again, so its state is read
        // here.
        Activate();
    }

    protected override void OnDispose()
    {
        // OnKill is subscribed by hand and not through Listen, so it has to be released by hand
        // too.
        Follow(null);
        _timer.Dispose();
    }

    private void Activate()
    {
        SetWanted(Challenge.IsChallengeStarted && Player.CanyonChallengeModel.IsPlayerAtLocation);
        _score.SetScore(Challenge.Score);
    }

    /// <summary>
    /// Lets go of the old wave before taking the next, so a wave that is passed twice still has one
    /// handler. Null leaves no wave and stops the timer.
    /// </summary>
    private void Follow(LadderCanyonChallengeWaveModel? wave)
    {
        _wave?.OnKill -= OnKill;
        _wave = wave;
        _wave?.OnKill += OnKill;
        _timer.SetTimer(wave?.Timer);
    }

    private void OnWaveStart(LadderCanyonChallengeWaveModel wave)
    {
        _score.SetScore(Challenge.Score);
        Follow(wave);
    }

    private void OnKill(LadderCanyonChallengeKillStateData kill, bool isBoss)
    {
        // Without a wave or a config for the mob, the kill is logged and brings no points. A boss
        // is found by avatar and kill time together, and First throws when none matches, so the
        // wave's state must hold the kill before OnKill is raised.
        if (_wave is not { } wave)
            Stage.Log.Error("Wave is null", this);
        else if (Challenge.Config?.GetMobConfig(kill.AvatarId ?? "") is not { } mob)
            Stage.Log.Error("Config is null", this);
        else if (isBoss)
            AddBossScore(wave, wave.WaveState.BossKillStates.First(boss => boss.AvatarId == kill.AvatarId && boss.KillTs == kill.KillTs));
        else
            _score.AddScore(CanyonLadderScoreCalculator.GetMobScore(mob, wave.WaveNumber), CanyonScoreType.KillMob);
    }

    private void OnWaveFinish(LadderCanyonChallengeWaveModel wave, int score)
    {
        Follow(null);
        _score.AddScore(CanyonLadderScoreCalculator.GetTimerScore(wave.Config.Timer, wave.WaveState), CanyonScoreType.Timer);
        if (!wave.IsComplete)
        {
            // Only notes the death; the score view plays it on the timer's animator, ahead of any
            // pop still waiting.
            _score.ShowDeath(_timer.Animator);
            // A boss that was only hurt gives its share.
            foreach (var boss in wave.WaveState.BossKillStates.Where(static boss => boss.KillTs == 0))
                AddBossScore(wave, boss);
        }
        // Comes after the last AddScore, so that the bonus and the boss shares are all marked to
        // pop without a further wait.
        _score.Flush();
    }

    private void AddBossScore(LadderCanyonChallengeWaveModel wave, ICanyonLadderBossKillState boss)
    {
        if (Challenge.Config?.GetMobConfig(boss.AvatarId) is { } mob)
            _score.AddScore(CanyonLadderScoreCalculator.GetBossScore(mob, boss, wave.WaveNumber), CanyonScoreType.KillBoss);
    }
}
