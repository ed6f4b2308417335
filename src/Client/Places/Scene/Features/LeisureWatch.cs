using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>
/// Knows whether the player is at leisure. Whatever opens by itself, and can wait, waits for that. Until then the mark on its button
/// has to do.
/// </summary>
public sealed class LeisureWatch(BattleController battle) : IBattlePart
{
    /// <summary>Seconds of standing still after which nobody is torn out of anything.</summary>
    private const double ShortRest = 2;

    /// <summary>Seconds for which a murvel that has just joined the player has the stage to itself.</summary>
    private const double Welcome = 5;

    /// <summary>Seconds after the last blow in which a fight still goes on.</summary>
    private const double FightPause = 4;

    private double _busyAt = battle.Stage.Time.Now;
    private double _foughtAt = double.MinValue;
    private int _health;
    private int _pets = int.MaxValue;

    /// <summary>Seconds for which the player has stood in a quiet place, with nothing open and nothing to do.</summary>
    public double Rest => battle.Stage.Time.Now - _busyAt;

    public bool IsAtLeisure => Rest >= ShortRest && Pets <= _pets;

    private int Pets => battle.Player.Pets.Pets.AllPets.Count;

    /// <summary>The player strikes or is hurt, and has no eyes for explanations.</summary>
    public bool IsFighting => battle.Stage.Time.Now - _foughtAt < FightPause;

    public void OnFrame()
    {
        if (IsBusy())
            _busyAt = Math.Max(_busyAt, battle.Stage.Time.Now);
        if (Pets > _pets)
            _busyAt = battle.Stage.Time.Now + Welcome;
        _pets = Pets;
    }

    private bool IsBusy()
    {
        var hero = battle.Player.Character;
        var isHurt = hero.Stats.Health.Amount < _health;
        _health = hero.Stats.Health.Amount;
        if (battle.PlayerController.TargetDetection.EnemyTarget.Alive() && (isHurt || hero.Actions.Peek() is WeaponAttackAction))
            _foughtAt = battle.Stage.Time.Now;
        return isHurt || hero.IsDead || !hero.Actions.IsEmpty || hero.Movement.Direction is not null || !battle.IsPlaying || battle.HasDialogs()
            || battle.Player.Pets.CatchSystem.IsCatchProcessing
            || battle.BattleUiController is not { State: BattleUiState.Default, IsInteractible: true }
            || battle.PlayerController.TargetDetection.EnemyTarget.Alive() || battle.Player.Invasion.CheckProcessing();
    }
}
