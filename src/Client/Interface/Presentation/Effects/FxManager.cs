/*
 * Owns the list of running effects. Spawn checks visibility, finds the template, takes an instance
 * from the pool and starts it; OnUpdate ticks the effects and then passes those that are ready to
 * ForcedDespawn, which returns them to the pool. Init publishes the manager as Instance through
 * the PresentationScope, and Dispose withdraws it and despawns what is left.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Pools;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Spawns the effects of a scene out of the pools, ticks them, and takes them back.</summary>
public sealed class FxManager : ControllerBase, IBattlePart
{
    /// <summary>Metres around a point that count when its visibility is tested.</summary>
    private const float VisibleRadius = 1;

    private readonly List<FxObject> _fxObjects = [];
    /// <summary>
    /// A copy for the loops, so that a tick may spawn or despawn effects without changing the list
    /// being walked.
    /// </summary>
    private readonly List<FxObject> _fxObjectsForTick = [];

    [Authored] private Transform? _fallbackFxParent;
    [Authored] private bool _ignoreFxVisibility;

    private GameManager? _gameManager;

    public static FxManager? Instance => PresentationScope.Current.Effects;

    public int Count => _fxObjects.Count;

    /// <summary>
    /// Only the first active camera counts; with none, IsVisible is false for every point.
    /// </summary>
    private static Camera? CurrentCamera => FxCameraComponent.ActiveCameras is [var first, ..] ? first.Camera : null;

    private SceneObject FallbackParent => _fallbackFxParent?.Owner ?? Owner;

    public static bool IsVisible(Vector3 position) =>
        CurrentCamera is { } camera && SphereIsInCameraFrustum(camera, position, VisibleRadius);

    public static bool SphereIsInCameraFrustum(Camera camera, Vector3 center, float radius) =>
        camera.Frustum.Touches(new Vector4(center, radius));

    public void Init(GameManager? gameManager)
    {
        _gameManager = gameManager;
        if (Instance is not null)
            Stage.Log.Error("Instance != null", this);
        PresentationScope.Current.Effects = this;
    }

    void IPart<BattleController>.Init(BattleController battle) => Init(battle.Manager);

    /// <summary>Null when nobody would see it, or when there is no such template.</summary>
    public FxObject? Spawn(in FxSpawnArgs args)
    {
        var (position, rotation, scale) = PlaceOf(args);
        var target = args.Target.Alive() ? args.Target : null;
        // One visible end is enough, so a shot from off screen at a visible target still appears.
        // The test comes before the template is loaded, which spares the load for unseen effects.
        if (!_ignoreFxVisibility && !args.SpawnIfOutOfCamera && !IsVisible(position) && (target is null || !IsVisible(target.Position)))
            return null;
        if ((args.Prefab ?? Stage.Assets.Load<FxObject>(AssetManager.GetAssetAddress(args.PrefabPath ?? ""))) is not { } template)
            return null;
        // Turning to the target overrides the rotation from the anchor or the arguments, but only
        // beyond the threshold.
        if (target is not null && Vector3.Distance(position, target.Position) > args.DistanceThreshold)
            rotation = Angles.LookRotation(target.Position - position, Vector3.UnitY);

        var fx = Stage.Pools.Take(template, args.Parent.Alive() ? args.Parent.Owner : FallbackParent, position, rotation);
        fx.Transform.LocalScale = scale;
        // Listed before OnSpawn, so that a ForcedDespawn from within it finds the effect.
        _fxObjects.Add(fx);
        fx.OnSpawn(_gameManager, args);
        return fx;
    }

    public void ForcedDespawn(FxObject fx)
    {
        // Removing it first makes a second call for the same effect harmless; one that is already
        // destroyed leaves the list but doesn't go to the pool.
        if (!_fxObjects.Remove(fx) || !fx.Alive())
            return;
        fx.OnDespawn();
        Stage.Pools.Return(fx.Owner);
    }

    /// <summary>Lets an effect outlive what it was attached to.</summary>
    public void DetachFx(FxObject fx) => fx.Owner.SetParent(FallbackParent);

    public void Dispose()
    {
        if (Instance != this)
            Stage.Log.Error("Instance != this", this);
        PresentationScope.Current.Effects = null;
        // ForcedDespawn shortens the list each time, even for a destroyed effect, so this ends.
        while (_fxObjects.Count > 0)
            ForcedDespawn(_fxObjects[0]);
        _gameManager = null;
    }

    protected override void OnUpdate()
    {
        _fxObjects.RemoveAll(static fx => !fx.Alive());
        _fxObjectsForTick.Clear();
        _fxObjectsForTick.AddRange(_fxObjects);
        foreach (var fx in _fxObjectsForTick)
        {
            // An earlier tick in this loop may have despawned it.
            if (fx.IsSpawned)
                fx.Tick();
        }
        // A separate pass, so that all effects have ticked before any is taken back here.
        foreach (var fx in _fxObjectsForTick)
        {
            if (fx.ReadyToDespawn)
                ForcedDespawn(fx);
        }
    }

    private (Vector3 Position, Quaternion Rotation, Vector3 Scale) PlaceOf(in FxSpawnArgs args)
    {
        // A living anchor supplies position and scale, and the rotation only on request; a dead
        // one counts as none.
        var (position, rotation, scale) = args.Anchor is { } anchor && anchor.Alive()
            ? (anchor.Position, args.TakeAnchorRotation ? anchor.Rotation : args.Rotation, anchor.LocalScale)
            : (args.Position, args.Rotation, args.Scale);
        // With the camera 10 metres away, a value of 2 leaves 8 metres; a negative value moves the
        // effect away.
        if (Math.Abs(args.MoveTowardsCamera) > 0.001f && _gameManager?.BattleController is { } battle)
            position += Directions.UnitOrZero(battle.CameraSystemController.CurrentCamera.Transform.Position - position) * args.MoveTowardsCamera;
        return (position, rotation, scale);
    }
}
