/*
 * Picks the enemies for a sweep by their distance and their angle from the attacker's facing.
 * OnInit reads Radius and Angle from Shape and lets the spirit cave modifiers change them.
 * FindEnemies then gives Radius to the base class's search, with CheckAngle as the filter.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>Sweeps a sector in front of the attacker.</summary>
[TypeKey<WeaponAttackAction>("cone")]
public class ConeWeaponAttackAction(string type, AttackOrder order, ConeWeaponAttackActionDescription description, World world)
    : AoeWeaponAttackAction(type, order, description, world)
{
    public ConeWeaponAttackAction(AttackOrder order, ConeWeaponAttackActionDescription description, World world)
        : this("cone_attack", order, description, world)
    {
    }

    public float Radius { get; private set; }

    /// <summary>The full opening in degrees.</summary>
    public float Angle { get; private set; }

    protected virtual ConeWeaponAttackActionDescription Shape { get; } = description;

    protected override void OnInit()
    {
        base.OnInit();
        SetConeParameters(Shape.Radius, Shape.Angle);
    }

    protected override void FindEnemies(List<CharacterModel> enemies) => FindNearestEnemies(enemies, Radius, CheckAngle);

    /// <summary>In the spirit cave the player's cone may be another.</summary>
    private void SetConeParameters(float radius, float angle)
    {
        Character.SpiritCaveModifiers?.TryModifyConeAttack(Weapon, ref radius, ref angle);
        (Radius, Angle) = (radius, angle);
    }

    private bool CheckAngle(Vector3 offset)
    {
        var (facing, toTarget) = (Character.Forward.xz(), offset.xz());
        var lengths = facing.LengthSquared() * toTarget.LengthSquared();
        // An enemy on the attacker's very spot has no direction; it counts as inside, and the
        // division by zero below is avoided.
        if (lengths < 1e-30f)
            return true;

        // Rounding can push the quotient just past 1, where Acos gives NaN and an enemy straight
        // ahead would be missed. Angle is the full opening, so 90 degrees reach 45 to either side.
        var cosine = Math.Clamp(Vector2.Dot(facing, toTarget) / MathF.Sqrt(lengths), -1, 1);
        return MathF.Acos(cosine) * CharacterMath.DegreesPerRadian <= Angle * 0.5f;
    }
}
