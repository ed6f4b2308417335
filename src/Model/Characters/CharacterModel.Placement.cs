using System.Numerics;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <content>Where the character stands and faces, and how far it reaches. The scene only shows this.</content>
public sealed partial class CharacterModel
{
    /// <summary>Metres.</summary>
    public const float MaxKnockbackDistance = 2;

    /// <summary>Raised with the old and the new position, and with true if the rules moved it rather than the scene.</summary>
    public event Action<Vector3, Vector3, bool>? OnChangePosition;

    public event Action<Vector3>? OnChangeRotation;
    public event Action<Vector3>? OnTeleported;

    /// <summary>Raised with the push, which the scene carries out.</summary>
    public event Action<Vector3, WeaponAttackActionDescription>? OnKnockback;

    /// <summary>Assigning it is neither saved nor announced; <see cref="SetPosition"/> does both.</summary>
    public Vector3 Position { get; set; }

    /// <summary>Euler angles in degrees, of which only the yaw is used.</summary>
    public Vector3 Rotation { get; set; }

    public Vector3 Forward => CharacterMath.Forward(Rotation);

    /// <summary>The home that it wanders around and returns to.</summary>
    public Vector3 InitialPosition => _data.InitialPosisiton.GetVector3();

    public bool InitedPosition => _data.InitedPosition;
    public float Radius => AvatarDescription.Radius;
    public float Height => AvatarDescription.Height;
    public float ViewRange => Stats.ViewRange.Amount * (1 + Stats.ViewRangeModifier.Amount);

    /// <summary>How far a clan's defender goes from its post.</summary>
    public float DefenceRange => _world.References.ClanPvPDescription.DefenceSlot.DefenceRange * (1 + Stats.DefenceRangeNightModifier.Amount);

    public void SetPosition(Vector3 position) => Move(position, byModel: true);

    /// <summary>Takes note of where the body in the scene has gone by itself.</summary>
    public void SyncPosition(Vector3 position) => Move(position, byModel: false);

    public void Teleport(Vector3 position)
    {
        SetPosition(position);
        OnTeleported?.Invoke(position);
    }

    public void SetRotation(Vector3 rotation)
    {
        Rotation = rotation;
        _data.Rotation = rotation.GetVector3Data();
        OnChangeRotation?.Invoke(rotation);
    }

    public void SetDirectionTo(CharacterModel? target)
    {
        if (target != null && target.Position != Position)
            SetDirectionTo(target.Position);
    }

    public void SetDirectionTo(Vector3 point)
    {
        var direction = point - Position;
        SetRotation(new Vector3(0, CharacterMath.Yaw(direction.LengthSquared() < 0.001f ? Vector3.UnitX : direction), 0));
    }

    public void Knockback(Vector3 direction, WeaponAttackActionDescription attackAction)
    {
        var distance = Math.Min(attackAction.Knockback - AvatarDescription.Mass, MaxKnockbackDistance);
        if (distance > 0)
            OnKnockback?.Invoke(direction * distance, attackAction);
    }

    /// <summary>Makes the current position the home, unless it has one.</summary>
    public void InitPosition()
    {
        if (!InitedPosition)
            ApplyInitPositionAtSpecificPosition(Position);
    }

    public void ApplyInitPositionAtSpecificPosition(Vector3 position) =>
        (_data.InitialPosisiton, _data.InitedPosition) = (position.GetVector3Data(), true);

    public void ResetInitPosition() => (_data.InitialPosisiton, _data.InitedPosition) = (default, false);

    public float GetDesiredSpeed(float externalSpeedModifier) => (float)Math.Max(Stats.MoveSpeed.Amount, 0) * externalSpeedModifier;

    public float GetAttackRangeModifier(bool isRanged) =>
        (isRanged ? 1 + Stats.AttackRangeModifier.Amount : 1) * (1 + Stats.AttackRangeNightModifier.Amount);

    /// <summary>Shrinks the radius within which others notice this character.</summary>
    public float AdjustDetectionRadius(float detectionRadius) =>
        detectionRadius * CharacterMath.Clamp01(1 - Stats.ReducedDetectionRadius.Amount);

    /// <summary>The reach that a target's bulk adds. An area attack must reach its centre.</summary>
    public float GetTargetRadiusOffsetForAttack(float targetRadius) =>
        Weapon.Description.AttackActionDescription.IsAoe ? 0 : Math.Max(targetRadius - 0.15f, 0);

    public bool TargetInWeaponRange(CharacterModel target) =>
        Position.IsInRange(target.Position, Weapon.AttackRange + GetTargetRadiusOffsetForAttack(target.Radius));

    public bool TargetInWeaponRange(Vector3 point) => Position.IsInRange(point, Weapon.AttackRange);

    /// <summary>The distance at which to stop for an attack, and an offset that spreads several attackers around their target.</summary>
    public float GetFollowRangeForAttack(float radius, CharacterModel target, out Vector3 rangeOffset, bool possibleToBackwardPos)
    {
        const float sameSpot = 0.01f;
        var range = Weapon.AttackRange + GetTargetRadiusOffsetForAttack(radius);
        rangeOffset = Vector3.Zero;
        if (IsPlayer || Position.IsInRange(target.Position, possibleToBackwardPos ? sameSpot : Math.Max(range, sameSpot)))
            return range;

        // Anywhere but right behind the target.
        var angle = 5 * _world.Randoms.EngineRange(11, 60);
        rangeOffset = CharacterMath.RotateY(CharacterMath.NormalizeOrZero(target.Position - Position), angle) * (0.9f * range);
        return range;
    }

    private static Vector3 ZeroIfNaN(Vector3 vector) =>
        float.IsNaN(vector.X) || float.IsNaN(vector.Y) || float.IsNaN(vector.Z) ? Vector3.Zero : vector;

    private void Move(Vector3 position, bool byModel)
    {
        var old = Position;
        Position = position;
        _data.Position = position.GetVector3Data();
        OnChangePosition?.Invoke(old, position, byModel);
    }

    private void LoadPlacement()
    {
        SetPosition(ZeroIfNaN(_data.Position.GetVector3()));
        SetRotation(ZeroIfNaN(_data.Rotation.GetVector3()));
        if (CharacterMath.IsZero(Position))
            _data.InitialPosisiton = _data.Position;
    }
}
