using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>What all that flies shares.</summary>
public static class ProjectileExtension
{
    private static readonly string[] AimedBones = ["hips", "spine", "chest", "head"];

    /// <summary>Where a projectile makes for: the middle of the body, or any part of its trunk.</summary>
    public static Transform PickAimPoint(this CharacterSkeletonContainer skeleton, bool anyPart) =>
        (anyPart ? skeleton.Skeleton.Find(AimedBones[skeleton.Stage.Random.Range(0, AimedBones.Length)]) : null)
        ?? skeleton.DeathTransfrom;

    /// <summary>Whether nothing is left of a character to fly at or to stick in.</summary>
    public static bool HasVanished(this CharacterModel target, BattleController battle) =>
        target.IsDeadGhost || battle.BodyOf(target) is not { } body || (target.IsDead && body.DeathEffectController.HasFadeEffect);

    public static FxObject? SpawnAt(this FxView? effect, Vector3 position, Quaternion rotation) => effect is null
        ? null
        : FxManager.Instance?.Spawn(
            new FxSpawnArgs { PrefabPath = effect.Prefab, Position = position, Rotation = rotation, SpawnIfOutOfCamera = true });

    /// <summary>Moves an object and points it the way it went.</summary>
    public static void FlyTo(this Transform transform, Vector3 position)
    {
        var way = position - transform.Position;
        transform.Position = position;
        if (way.SqrMagnitudeXZ() > 1e-8f)
            transform.Rotation = Angles.LookRotation(way, Vector3.UnitY);
    }
}
