/*
 * Shows the throw of a catch ball. It uses the same drawn shot as the bow view but doesn't inherit
 * the weapon attack, so it loads the weapon, aims and plays the hit effects itself. OnStart begins
 * the clip and draws the ball, Update passes the times on, and OnArrowLaunched turns the ball into
 * a flight for the battle's location actions. Disposal puts the shot away and restores the
 * character's weapon visual.
 */
using Murvel.Model.Pets;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>Throws a catch ball, and hands it to the location when it leaves the hand.</summary>
[TypeKey<IActionView>("catch_ball_throw")]
public sealed class CatchBallThrowActionView(GameCharacterController character) : CharacterActionView<CatchBallThrowAction>(character)
{
    private readonly DrawnShot _shot = new(character);

    private AttackAnimationController Weapon => Animation.AttackAnimationController;

    public override void Update() => _shot.ShowAfter(Action.BowStretchedTime, Action.ElapsedTime);

    protected override void OnInit()
    {
        Listen(Action, nameof(Action.OnHit), OnHit);
        Listen(Action, nameof(Action.OnArrowLaunched), OnArrowLaunched);
        Listen(Action, nameof(Action.OnOverchargeStarted), Weapon.Bow_StartOvercharge);
    }

    protected override void OnStart()
    {
        Character.LoadWeaponVisual(Action.WeaponDescription);
        Weapon.Attack(Action.HitState, Action.AttackDamagePeriod);
        // Null if there is no target or no usable body for it; the target and the aim are then
        // both set to null.
        var target = Battle.BodyOf(Action.Target);
        Character.SetTarget(target);
        Character.SetAimTarget(target?.ActiveSkeleton.NeckTransform);
        _shot.Draw();
    }

    protected override void OnDispose()
    {
        _shot.PutAway();
        Character.SetTarget(null);
        Battle.DsonoquaArenaCast?.EndCast(Character);
        // Else the hand would stay empty until the next blow.
        Character.LoadWeaponVisual();
    }

    private void OnArrowLaunched(CatchBallProjectileLocationActionArrowLaunchedEventParams shot)
    {
        // Set first, so the view is dropped on the next update even if no ball is released.
        IsCompleted = true;
        if (_shot.Release(Action.WeaponDescription, shot.Miss) is not { } ball)
            return;
        var target = Battle.BodyOf(shot.TargetModel);
        // Without a body the flight has only the target position to go by, and no aim point is
        // picked.
        var flight = new Flight(ball, shot.Speed, shot.TargetPosition, target, target?.ActiveSkeleton.PickAimPoint(anyPart: true));
        Battle.LocationActions.Add(new CatchBallProjectileLocationAction(flight, Action, Battle));
    }

    /// <summary>Only heard of a throw that ends as the ball leaves the hand.</summary>
    private void OnHit(bool blankShot)
    {
        Character.Movement.ForceSyncModelRotation();
        var target = blankShot ? null : Battle.BodyOf(Action.Target);
        target?.PlayWeaponHitFx(Character);
        Character.PlayWeaponShotFx(target, Action.WeaponDescription, fixedDirection: false);
        Battle.DsonoquaArenaCast?.TryToExplodeCanyonArena(Character, Battle.Player.Character.Position);
        var view = Action.WeaponDescription.View;
        // The list depends on the action's target and not on blankShot, so a blank shot at a
        // target still uses the hit sounds.
        var sounds = Action.Target is null ? view.HitEmptySounds : view.HitSounds;
        // The index doesn't wrap as it does for weapon attacks: with two sounds, index 2 plays
        // none.
        if (Character.CanUseWeaponSoundOnHit() && Action.CurrentIndexState < sounds.Count)
            Character.PlaySound(sounds[Action.CurrentIndexState]);
    }
}
