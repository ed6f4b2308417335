/*
 * Selects enemies for a piercing attack by passing Radius and the CheckWidth filter to the base
 * class's search.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>Pierces a strip in front of the attacker.</summary>
[TypeKey<WeaponAttackAction>("line")]
public sealed class LineWeaponAttackAction(AttackOrder order, LineWeaponAttackActionDescription description, World world)
    : AoeWeaponAttackAction("line_attack", order, description, world)
{
    /// <summary>The strip's length.</summary>
    public float Radius { get; } = description.Radius;

    public float Width { get; } = description.Width;

    protected override void FindEnemies(List<CharacterModel> enemies) => FindNearestEnemies(enemies, Radius, CheckWidth);

    private bool CheckWidth(Vector3 offset)
    {
        var facing = Character.Forward;
        // Squared and divided by the facing's squared length, this is the squared sideways
        // distance, compared with half of Width squared. Facing (0, 0, 1) and offset (1, 0, 5)
        // give 1, just inside a Width of 2. The dot product drops enemies behind.
        var sideways = facing.Z * offset.X - facing.X * offset.Z;
        return Vector3.Dot(facing, offset) > 0 && sideways * sideways / facing.SqrMagnitudeXZ() <= Width * Width * 0.25f;
    }
}
