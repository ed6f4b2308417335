/*
 * Looks up a loot object and an optional behaviour by id, then has the location create the object
 * at the point and yaw that SpawnTask settles before it calls Spawn. What storeResult.Store
 * returns is also the task's result.
 */
using System.Numerics;
using Murvel.Model.Places;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Creates a chest.</summary>
public sealed class BrkCreateLootObject : SpawnTask
{
    public SharedString lootObjectId = new();
    public SharedString behaviourId = new();
    public SharedFloat scale = new() { Value = 1 };
    public SnapMode snapMode;
    public SharedBrkLootObjectVariable storeResult = new();

    protected override bool Spawn()
    {
        var behaviour = Context.References.Behaviours.Find(behaviourId);
        // An empty behaviour id is allowed and leaves CustomBehaviour null; a filled one that
        // finds nothing stores null and creates nothing.
        if (Context.References.LootObjects.Find(lootObjectId) is not { } description || (behaviour is null && !behaviourId.IsEmpty()))
            return storeResult.Store(null);

        return storeResult.Store(Context.Location.CreateLootObject(new LootObjectSettingsProvider
        {
            World = Context.World,
            LootObjectDescription = description,
            Position = position.Value,
            RotationEuler = new Vector3(0, rotation.Value, 0),
            Scale = new Vector3(scale.Value),
            SnapMode = snapMode,
            CustomBehaviour = behaviour,
        }));
    }
}
