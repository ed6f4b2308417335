using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Client.Characters;

/// <summary>Who plays a scenario, and against whom. The scenario and its projectile share one and keep it up to date.</summary>
public sealed record ProjectileScenarioContext(GameManager Manager, BattleController BattleController, CharacterModel SelfModel)
{
    /// <summary>Without one, wherever the caster is.</summary>
    public Vector3? SelfPosition { get; set; }

    /// <summary>Of any length.</summary>
    public Vector3 SelfDirection { get; set; }

    public CharacterModel? TargetModel { get; set; }

    /// <summary>Without one, wherever the target is.</summary>
    public Vector3? TargetPosition { get; set; }

    public bool Miss { get; set; }

    public WeaponDescription? MasterWeaponDescription { get; set; }

    /// <summary>Scales the damage that a scenario deals by itself.</summary>
    public double DamageModifier { get; set; } = 1;

    public World World => Manager.World!;

    public Vector3 CalcSelfPosition() => SelfPosition ?? SelfModel.Position;

    public Vector3 CalcTargetPosition() => TargetPosition ?? TargetModel?.Position ?? CalcSelfPosition();

    public Vector3 CalcSelfDirection() => CharacterMath.IsZero(SelfDirection) ? Vector3.UnitZ : Vector3.Normalize(SelfDirection);
}
