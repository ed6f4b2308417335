/*
 * Starting a wave reserves it, runs a countdown as a routine and raises OnCountdownStart. When the
 * time is up, the conditions are checked again before the wave begins, since the challenge may
 * have been cancelled meanwhile. A set _countdown means that a countdown is running, and
 * CanStartNextWave is false for as long.
 */
using System.Collections;
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Platform.Routines;

namespace Murvel.Client.Places;

/// <summary>Counts down to the next wave of the canyon.</summary>
public sealed class CanyonChallengeController(BattleController battle) : BattleBehaviour(battle), IBattlePart
{
    public const float CountdownSeconds = 3;

    private Routine? _countdown;

    public event Action? OnCountdownStart;

    private CanyonChallengeModel Challenge => Player.CanyonChallengeModel;

    public bool CanStartNextWave() =>
        Challenge.IsAfterWave() && !Challenge.IsCanceled && !Challenge.IsRewardsCalculated() && _countdown is null;

    public void StartWaveAfterCountdown()
    {
        Challenge.ReserveNextWave();
        // A countdown already running is replaced, so the wait begins anew and two routines never
        // compete for one wave.
        StopCountdown();
        _countdown = Battle.Run(CountDown());
        OnCountdownStart?.Invoke();
    }

    public void StopCountdown()
    {
        _countdown?.Stop();
        _countdown = null;
    }

    /// <summary>A run that was left in the middle needs its scores before anybody uses the altar.</summary>
    public void OnPopulated()
    {
        if (World.GlobalMapMovement.GlobalMapLocationDescription.Id == World.References.CanyonChallengeDescription.Location)
            Manager.LadderManager.CanyonLadderManager.SendGetConfig(null, silent: true);
    }

    public override void Dispose()
    {
        StopCountdown();
        base.Dispose();
    }

    private IEnumerator CountDown()
    {
        yield return Wait.Seconds(CountdownSeconds);
        // Must be cleared before the check: CanStartNextWave refuses while it is set, and the wave
        // would not start.
        _countdown = null;
        if (CanStartNextWave())
            Challenge.NextWave();
    }
}
