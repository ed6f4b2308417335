using System.Collections;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Takes the task's place in the HUD during a raid: first the time that is left, then the attackers that are beaten.</summary>
public sealed class InvasionSideWidget : HudPart
{
    [Authored] private SceneObject _container;
    [Authored] private SceneObject _counterPanel;
    [Authored] private Text _currentAmount;
    [Authored] private Text _totalAmount;
    [Authored] private Text _timer;
    [Authored] private Text _description;
    [Authored] private ProgressBar _progress;
    [Authored] private UiAnimator _animator;

    private Routine? _preparationTimerRoutine;

    private InvasionModel Invasion => Player.Invasion;

    public void UpdateView()
    {
        _preparationTimerRoutine?.Stop();
        _container.SetActive(Invasion.CheckProcessing());
        if (!_container.ActiveInTree)
            return;

        _counterPanel.SetActive(Invasion.IsUnderAttack);
        _timer.Owner.SetActive(Invasion.IsPreparation);
        _description.Term = Invasion.IsPreparation ? "ui_invasion_prepare_for_attack" : "ui_invasion_beat_up";
        if (Invasion.IsPreparation)
            _preparationTimerRoutine = Run(CountDown());
        else if (Invasion.IsUnderAttack)
            UpdateAmounts();
    }

    /// <summary>It comes and goes with the HUD, but not once the raid is over: its result has a window of its own.</summary>
    public void SetVisible(bool isVisible)
    {
        UpdateView();
        if (!isVisible || Invasion.IsInvasionResults)
            _container.SetActive(false);
    }

    /// <summary>The raid has just been announced.</summary>
    public void ShowPreparations()
    {
        _progress.Value = 1;
        UpdateView();
    }

    public void UpdateAmounts()
    {
        var attackers = Invasion.StatisticsModel.RegisteredAttackers.Values;
        var (total, alive) = (attackers.Count(), GetAliveAttackers());
        _totalAmount.ShowNumber(total);
        _currentAmount.ShowNumber(total - alive);
        _progress.Value = (float)alive / Math.Max(1, total);
    }

    /// <summary>How many neither fled nor fell.</summary>
    public int GetAliveAttackers() =>
        Invasion.StatisticsModel.RegisteredAttackers.Values.Count(static attacker => !attacker.IsFlee && !attacker.IsDead);

    public void ShowResult(bool victory)
    {
        UpdateView();
        if (victory)
            _animator.SetTrigger("Complete");
    }

    private IEnumerator CountDown()
    {
        _progress.Value = 1;
        // The last victory has left it faded out.
        _animator.Sample("Complete", 0);
        while (Invasion.IsPreparation)
        {
            _timer.SetTimePeriod(Math.Max(0, Invasion.PreparationEndTs - Now), isShort: false);
            yield return Wait.Seconds(0.5f);
        }
    }
}
