using System.Numerics;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>A shot as it leaves the hand.</summary>
/// <param name="Speed">Metres per second.</param>
/// <param name="Aim">Where it goes if it misses.</param>
/// <param name="Target">None if it misses.</param>
/// <param name="Part">The place on the target that it follows.</param>
public readonly record struct Flight(ArrowController Arrow, float Speed, Vector3 Aim, GameCharacterController? Target, Transform? Part);

/// <summary>Flies an arrow or a ball to its target, where it sticks for a while. One that misses is gone where it comes down.</summary>
public abstract class FlightLocationAction(Flight flight, CharacterModel shooter, WeaponDescription weapon, BattleController battle)
    : LocationActionBase
{
    private const double LifeSeconds = 10;

    private readonly CharacterModel? _target = flight.Target?.Model;
    private double _workTime;

    public Vector3 Position { get; private set; } = flight.Arrow.Transform.Position;

    /// <summary>It has hit.</summary>
    public bool IsFixed { get; private set; }

    protected BattleController Battle => battle;

    public override void Init() => flight.Arrow.Launch();

    public override void Update(double deltaTime)
    {
        if (_target is not null && HasVanished(_target))
        {
            IsComplete = true;
            return;
        }

        if (!IsFixed)
            Fly((float)deltaTime);
        IsComplete |= _workTime > LifeSeconds;
        _workTime += deltaTime;
    }

    public override void Dispose()
    {
        if (flight.Arrow.Alive())
            flight.Arrow.Dispose();
    }

    protected abstract void Land(CharacterModel target);

    /// <summary>Whether there is nothing left to fly at or to stick in.</summary>
    protected virtual bool HasVanished(CharacterModel target) => target.HasVanished(battle);

    protected virtual void MoveArrow(Transform arrow) => arrow.FlyTo(Position);

    private void Fly(float deltaTime)
    {
        var (arrow, aim) = (flight.Arrow, flight.Part?.Position ?? flight.Aim);
        Position = Position.MoveTowards(aim, flight.Speed * deltaTime);
        MoveArrow(arrow.Transform);
        if (!arrow.IsAt(aim))
            return;
        (IsFixed, IsComplete) = (true, _target is null || arrow.DestroyOnHit);
        if (_target is null || flight.Part is null)
            return;
        arrow.Stick(flight.Part);
        Land(_target);
        if (weapon.View.HitSounds is [var sound, ..])
            battle.Manager.SoundManager.PlaySound(sound, null, is3D: true, soundPosition: Position);
        arrow.CustomHitFx?.SpawnWithPosRotOverride(Position, Quaternion.Identity);
        if (!_target.IsDead)
            shooter.States.Stealth.Deactivate();
    }
}
