using System.Numerics;
using Murvel.Model.Items;

namespace Murvel.Model.Characters;

/// <summary>One hit, as it is handed to its target and to everybody who listens.</summary>
public record struct HitParams
{
    public int Damage { get; set; }

    /// <summary>The damage that the target's defences absorbed.</summary>
    public int ResistedAmount { get; set; }

    public Vector3 SourcePosition { get; set; }
    public WeaponDescription? WeaponDescription { get; set; }
    public AttackDescription? AttackDescription { get; set; }
    public ElementDescription? ElementDescription { get; set; }

    /// <summary>Which of the weapon's animations was played.</summary>
    public int HitState { get; set; }

    public CharacterModel? Attacker { get; set; }

    /// <summary>The building that dealt the hit, if one did.</summary>
    public string? BuildingId { get; set; }

    public bool IsCritical { get; set; }
    public bool IsMiss { get; set; }
    public DamageEffectType DamageEffectType { get; set; }
    public MaterialEffectType MaterialEffectType { get; set; }

    /// <summary>The first hit of its attack.</summary>
    public bool FirstHit { get; set; }

    /// <summary>A tick of damage over time.</summary>
    public bool IsDot { get; set; }

    public bool IsReflect { get; set; }

    /// <summary>The attack's element beats the target's.</summary>
    public bool IsEffective { get; set; }
}
