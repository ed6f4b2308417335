using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>A part of the HUD that needs the location's scene as well as the game.</summary>
public abstract class BattleHudPart : HudPart
{
    protected BattleController Battle { get; private set; } = null!;

    protected BattleUiController BattleUi => Battle.BattleUiController;

    protected GameCharacterController HeroController => Battle.PlayerCharacter;

    protected PlayerTargetDetection Targets => Battle.PlayerController.TargetDetection;

    public void Init(GameManager manager, BattleController battleController)
    {
        Battle = battleController;
        Init(manager);
    }

    /// <summary>Tells the player why a press did nothing; a held button doesn't repeat it.</summary>
    protected void Refuse(string term) => BattleUi.ShowHudNotify(term.ToLocalized(), BattleUiNotifyHudType.Fail, limited: true);

    /// <summary>Stops walking and striking, before the player's hands turn to something else.</summary>
    protected void InterruptHero()
    {
        if (Hero.States.Auto.Activated)
            BattleUi.ResetAutoMode();
        if (Hero.Movement.Destination is not null)
            Hero.Movement.Reset();
        if (Hero.Actions.Peek() is WeaponAttackAction { Unbroken: false } attack)
            attack.Cancel();
    }

    /// <summary>The enemy that was chosen while it can be attacked, else the one in sight.</summary>
    protected GameCharacterController? Attackable(GameCharacterController? chosen)
    {
        if (chosen.Alive() && chosen.CheckEnemyAttack())
            return chosen;
        return Targets.EnemyTarget is { } inSight && inSight.CheckEnemyAttack() ? inSight : null;
    }
}
