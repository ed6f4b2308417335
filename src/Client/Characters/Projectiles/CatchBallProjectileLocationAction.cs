/*
 * Turns the arrival of a thrown ball into a catch attempt and shows the outcome as a notification.
 * The base class flies the ball and calls Land once it has reached a target. Land gives the
 * attempt to the player's catch system, which reports back through OnFinishCatching.
 */
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>A thrown catch ball. It begins a catch when it arrives, and tells the player how that turns out.</summary>
public sealed class CatchBallProjectileLocationAction(Flight flight, CatchBallThrowAction thrown, BattleController battle)
    : FlightLocationAction(flight, thrown.Character, thrown.WeaponDescription, battle)
{
    protected override void Land(CharacterModel target)
    {
        var catching = Battle.Manager.Player!.Pets.CatchSystem;
        catching.TryCatch(thrown.CreateCatchContext(target, catching.GetCatchingTries(target)), OnFinishCatching, out _);
    }

    /// <summary>A body that fades away is still hit, which tells the player that the catch came too late.</summary>
    protected override bool HasVanished(CharacterModel target) => target.IsDeadGhost || Battle.BodyOf(target) is null;

    /// <summary>A ball only turns about the vertical.</summary>
    protected override void MoveArrow(Transform arrow)
    {
        // FlyTo turns the ball along the way it moves, so it first gets a target at its present
        // height, which keeps pitch out of the rotation. The line after that sets the true
        // position. Without it the ball would never change height, and the base class tests the
        // arrow's own position for arrival.
        arrow.FlyTo(Position with { Y = arrow.Position.Y });
        arrow.Position = Position;
    }

    private void OnFinishCatching(CatchResult result, CharacterModel? target)
    {
        // The result comes through a callback, and the battle with its interface may have ended by
        // then.
        if (!Battle.Alive())
            return;
        var (term, kind) = result switch
        {
            CatchResult.Success => ("ui_notify_murvel_catch_success", BattleUiNotifyHudType.Success),
            CatchResult.FailByLowPlayerLevel => ("ui_hud_notifications_catch_status_player_level_error", BattleUiNotifyHudType.Warning),
            CatchResult.FailByCatchPower => ("ui_hud_murvel_catch_status_mastery_error", BattleUiNotifyHudType.Warning),
            CatchResult.FailByCatchPrevented => ("ui_hud_notifications_catch_status_get_evolution_error", BattleUiNotifyHudType.Warning),
            CatchResult.FailByFullPetVault => ("ui_notify_murvel_catch_failure_full_storage", BattleUiNotifyHudType.Warning),
            CatchResult.FailByNoPetSkin => ("ui_hud_murvel_catch_status_no_pet_error", BattleUiNotifyHudType.Fail),
            CatchResult.FailByCatchImmune => ("ui_hud_murvel_catch_status_protected_error", BattleUiNotifyHudType.Fail),
            _ => ("ui_notify_murvel_catch_failure", BattleUiNotifyHudType.Fail),
        };
        // Only a lack of catch power adds the target's resistance, cut to a whole number: 12.7 is
        // shown as 12.
        var addition = result == CatchResult.FailByCatchPower && target is not null ? $" {(int)target.Stats.CatchResistance.Amount}" : "";
        Battle.BattleUiController.ShowHudNotify(term.ToLocalized() + addition, kind);
    }
}
