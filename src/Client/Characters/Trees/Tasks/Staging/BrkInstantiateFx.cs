/*
 * Finds the effect's view by id, spawns its prefab through the battle's effect manager, and stores
 * the object that carries it. The task succeeds only if there is such an object.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Behaviors;
using Murvel.Platform.Mathematics;

namespace Murvel.Client.Characters;

/// <summary>Plays an effect of the design data at a point.</summary>
public sealed class BrkInstantiateFx : InstantAction
{
    public SharedString fxId = new();
    public SharedVector3 position = new();
    public SharedVector3 rotation = new();
    public SharedBool useLookAtTarget = new();
    public SharedVector3 lookAtTarget = new();
    public SharedBool spawnIfOutOfCamera = new();
    public SharedVector3 moveToPosition = new();
    public SharedFloat moveTime = new();
    public SharedSceneObject storeResult = new();

    protected override bool Try()
    {
        if (Context.References.FxViews.Find(fxId) is not { } view)
            return false;

        // With useLookAtTarget on, the rotation comes from the direction between position and
        // lookAtTarget, and the rotation field is ignored; otherwise that field is read as Euler
        // angles.
        var effect = Context.BattleController.FxManager.Spawn(new FxSpawnArgs
        {
            PrefabPath = view.Prefab,
            Position = position.Value,
            Rotation = useLookAtTarget.Value
                ? Angles.LookRotation(lookAtTarget.Value - position.Value, Vector3.UnitY)
                : Euler.ToRotation(rotation.Value),
            SpawnIfOutOfCamera = spawnIfOutOfCamera.Value,
            MoveToPosition = moveToPosition.Value,
            MoveTime = moveTime.Value,
        });
        // The assignment comes before the test, so a spawn that yields nothing also overwrites an
        // older result with null.
        return (storeResult.Value = effect?.Owner) is not null;
    }
}
