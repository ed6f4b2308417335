/*
 * Shows a bow shot from the draw to the launch. OnStart swings the bow and draws the arrow, Update
 * passes the stretch and elapsed times to the drawn shot each frame, and OnArrowLaunched releases
 * the arrow into a flight that the battle's location actions take over. Disposal puts away the
 * drawn shot.
 */
using Murvel.Model.Characters;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>Draws a bow, and hands the arrow to the location when it leaves.</summary>
[TypeKey<IActionView>("bow_attack")]
public sealed class BowAttackActionView(GameCharacterController character) : AttackActionView(character)
{
    private readonly DrawnShot _shot = new(character);

    private BowAttackAction Bow => (BowAttackAction)Action;

    public override void Update() => _shot.ShowAfter(Bow.BowStretchedTime, Bow.ElapsedTime);

    protected override void OnInit()
    {
        base.OnInit();
        Listen(Bow, nameof(Bow.OnArrowLaunched), OnArrowLaunched);
        Listen(Bow, nameof(Bow.OnOverchargeStarted), Weapon.Bow_StartOvercharge);
    }

    /// <summary>
    /// The base isn't called, so its splash, cinematic check, sound event, held arrow and arena
    /// cast are left out here. The start sound is the first in the list, not a random one.
    /// </summary>
    protected override void OnStart()
    {
        Swing();
        _shot.Draw();
        if (Action.Weapon.View.OnAttackStartSounds is [var first, ..])
            PlaySound(first);
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        _shot.PutAway();
    }

    private void OnArrowLaunched(BowAttackActionArrowLaunchedEventParams shot)
    {
        // Set before the release, so the next update drops this view even if there is no arrow to
        // hand over.
        IsCompleted = true;
        if (_shot.Release(Action.Weapon, shot.Miss) is not { } arrow)
            return;
        var target = Battle.BodyOf(shot.TargetModel);
        if (target is not null)
            Character.PlayWeaponShotFx(target, Action.Weapon, false);
        // Damage equal to the remaining health counts as lethal. Without a target model the
        // comparison is with null and gives false.
        var isLethal = shot.Damage >= shot.TargetModel?.Stats.Health.Amount;
        // A shot that isn't lethal may pick any part. A lethal one may do so only if the random
        // value is below the probability: at 0.3, a draw of 0.5 passes false.
        var part = target?.ActiveSkeleton.PickAimPoint(anyPart: !isLethal || Manager.Stage.Random.Value < Bow.HeadshotProbability);
        Battle.LocationActions.Add(
            new ArrowLocationAction(
                new Flight(arrow, shot.Speed, shot.TargetPosition, target, part), Bow, shot.StartedFromCanyonChallenge, Battle));
    }
}
