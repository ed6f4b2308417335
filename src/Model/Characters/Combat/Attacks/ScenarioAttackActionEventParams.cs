using System.Numerics;
using Murvel.Model.Items;

namespace Murvel.Model.Characters;

/// <summary>Asks the scene to play projectile scenarios for an attack.</summary>
public readonly record struct ScenarioAttackActionEventParams(
    bool Miss,
    CharacterModel? TargetModel,
    Vector3? TargetPosition,
    CharacterModel SelfModel,
    Vector3? SelfPosition,
    Vector3 SelfDirection,
    WeaponDescription WeaponDescription,
    IReadOnlyList<ProjectileScenarioDescription> AttackActionScenarios);
