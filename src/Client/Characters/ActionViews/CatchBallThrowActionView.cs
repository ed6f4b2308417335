using Murvel.Model.Pets;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>Throws a catch ball, and hands it to the location when it leaves the hand.</summary>
[TypeKey<IActionView>("catch_ball_throw")]
public sealed class CatchBallThrowActionView(GameCharacterController character) : CharacterActionView<CatchBallThrowAction>(character)
{
    private readonly DrawnShot _shot = new(character);

    private AttackAnimationController Weapon => Animation.AttackAnimationController;

    protected override void OnInit()
    {
        Listen(Action, nameof(Action.OnArrowLaunched), OnArrowLaunched);
        Listen(Action, nameof(Action.OnOverchargeStarted), Weapon.Bow_StartOvercharge);
    }

    // The hand shows the ball as a weapon, so the projectile stays hidden until it flies.
    protected override void OnStart()
    {
        Character.LoadWeaponVisual(Action.WeaponDescription);
        Weapon.Attack(Action.HitState, Action.AttackDamagePeriod);
        Character.SetTarget(Battle.BodyOf(Action.Target));
        _shot.Draw(1, null);
    }

    protected override void OnDispose()
    {
        _shot.PutAway();
        Character.SetTarget(null);
        Character.LoadWeaponVisual();
    }

    private void OnArrowLaunched(CatchBallProjectileLocationActionArrowLaunchedEventParams shot)
    {
        if (_shot.Release(Action.WeaponDescription, shot.Miss) is not { } ball)
            return;
        var target = Battle.BodyOf(shot.TargetModel);
        var flight = new Flight(ball, shot.Speed, shot.TargetPosition, target, target?.ActiveSkeleton.PickAimPoint(anyPart: true));
        Battle.LocationActions.Add(new CatchBallProjectileLocationAction(flight, Action, Battle));
        Character.UnloadWeaponVisual();
    }
}
