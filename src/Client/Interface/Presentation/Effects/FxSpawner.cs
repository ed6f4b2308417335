/*
 * Fires effects by handing spawn arguments to the FxManager, singly or as a tree of spawners. The
 * instance methods take the stored SpawnArgs, mostly as a changed copy, and pass them through
 * SpawnIfSet, which drops arguments that name neither a prefab nor a path, to the static Spawn.
 * Most then repeat the call on the nested spawners, which apply the same override to arguments of
 * their own. FxSpawnArgs is a struct, so a with expression leaves the stored arguments as they
 * were unless the result is assigned back.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Assets;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Interface;

/// <summary>An effect that a template has set up, to be fired with one call, together with the spawners that it lists.</summary>
public class FxSpawner : ControllerBase
{
    [Authored] private bool _alwaysNoRotation;

    public FxSpawnArgs SpawnArgs { get; set; } = new();

    public FxSpawner[] NestedFxSpawners { get; set; } = [];

    public static void Spawn(in FxSpawnArgs args)
    {
        if (FxManager.Instance is { } manager)
            manager.Spawn(args);
        else
            GameLog.Warning("FxManager.Instance == null");
    }

    public virtual void Spawn()
    {
        SpawnIfSet(SpawnArgs);
        foreach (var nested in NestedFxSpawners)
            nested.Spawn();
    }

    /// <summary>Without a path the target stays for later spawns; with one the nested spawners rest.</summary>
    public void SpawnWithTargetOverride(Transform? target, float distanceThreshold, string? prefabPath = null)
    {
        var aimed = SpawnArgs with { Target = target, DistanceThreshold = distanceThreshold };
        if (string.IsNullOrEmpty(prefabPath))
        {
            // Stored because Spawn() takes no arguments and reads SpawnArgs; going through it also
            // keeps what a subclass adds there. The nested spawners fire with the targets they
            // already have.
            SpawnArgs = aimed;
            Spawn();
        }
        else
        {
            // The prefab goes before the path, so the new path would be ignored if the prefab
            // weren't cleared.
            Spawn(aimed with { Prefab = null, PrefabPath = prefabPath });
        }
    }

    public void SpawnWithPosRotOverride(Vector3 position, Vector3 lookAt, float scale = 1) =>
        SpawnWithPosRotOverride(position, Angles.LookRotation(lookAt - position, Vector3.UnitY), scale);

    public void SpawnWithPosRotOverride(Vector3 position, Quaternion rotation, float scale = 1)
    {
        if (_alwaysNoRotation)
            rotation = Quaternion.Identity;
        // An anchor would replace the given position and scale, so it is taken out.
        SpawnIfSet(SpawnArgs with { Anchor = null, Position = position, Rotation = rotation, Scale = new Vector3(scale) });
        foreach (var nested in NestedFxSpawners)
            nested.SpawnWithPosRotOverride(position, rotation);
    }

    public void SpawnWithBlowingOverride(bool blowing)
    {
        // Zero means that the template decides, so false has to become -1 and not 0.
        SpawnIfSet(SpawnArgs with { OverrideBlowing = blowing ? 1 : -1 });
        foreach (var nested in NestedFxSpawners)
            nested.SpawnWithBlowingOverride(blowing);
    }

    public void SpawnWithParentOverride(Transform? parent, string? prefabPath = null)
    {
        var args = SpawnArgs with { Parent = parent };
        // Only this spawner takes the other path; the nested ones get the parent and keep their
        // own effects.
        SpawnIfSet(string.IsNullOrEmpty(prefabPath) ? args : args with { Prefab = null, PrefabPath = prefabPath });
        foreach (var nested in NestedFxSpawners)
            nested.SpawnWithParentOverride(parent);
    }

    /// <summary>
    /// Counts only when positive: 3 gives a life of three seconds, while 0 leaves the effect the
    /// lifetime of its template.
    /// </summary>
    public void SpawnWithLifeTimeOverride(float lifeTime) => SpawnIfSet(SpawnArgs with { LifeTimeOverride = lifeTime });

    public override void ValidateAsset(AssetValidationContext context) => ValidatePath(SpawnArgs.PrefabPath, context);

    protected void ValidatePath(string? path, AssetValidationContext context)
    {
        // An empty path is no error, as a spawner may only group others.
        if (!string.IsNullOrEmpty(path) && Stage.Assets.CheckAddress(AssetManager.GetAssetAddress(path)) is { } problem)
            context.LogError(problem);
    }

    // A spawner may only be there to group others.
    private static void SpawnIfSet(in FxSpawnArgs args)
    {
        if (args.Prefab is not null || !string.IsNullOrEmpty(args.PrefabPath))
            Spawn(args);
    }
}
