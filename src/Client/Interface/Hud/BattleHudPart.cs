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

    /// <summary>Within a fullscreen window, too, a key leads to its own one, and from there back to the game.</summary>
    /// <param name="open">Does nothing while the HUD doesn't offer the window either.</param>
    protected void AnswerInWindows(ButtonName name, string dialogId, Action open)
    {
        var button = Manager.GamepadManager.GetButton(name);
        Listen(button, nameof(button.OnPressUnused), (OnPressGamepadButton)OnPress);

        void OnPress(ref bool handled)
        {
            // The world map has no location.
            if (handled || Battle is { BattleUiController.State: not BattleUiState.Default }
                || Manager.DialogsManager.FullscreenDialogHost is not { } host || !host.HearsKeyOfHud(button))
                return;
            handled = true;
            // A workbench shows its own recipes in the window of those that can be made anywhere.
            if (host.Current!.DialogId == dialogId && host.ContextManager.Current is not BuildingDialogContext)
                host.NativeReturn();
            else
                open();
        }
    }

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
