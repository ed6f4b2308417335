/*
 * Looks up a resource object by id and has the location create it at the place and yaw inherited
 * from SpawnTask, with one scale for all three axes.
 */
using System.Numerics;
using Murvel.Model.Places;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Creates something to gather.</summary>
public sealed class BrkCreateResourceObject : SpawnTask
{
    public SharedString resourceObjectId = new();
    public SharedFloat scale = new() { Value = 1 };
    public SnapMode snapMode;
    public SharedBrkResourceObjectVariable storeResult = new();

    protected override bool Spawn()
    {
        // An unknown id still goes through Store, with null, so that storeResult is handled on
        // this path as on the other.
        if (Context.References.ResourceObjects.Find(resourceObjectId) is not { } description)
            return storeResult.Store(null);

        return storeResult.Store(Context.Location.CreateResourceObject(new ResourceObjectSettingsProvider
        {
            World = Context.World,
            Location = Context.Location,
            ResourceObjectDescription = description,
            Position = position.Value,
            RotationEuler = new Vector3(0, rotation.Value, 0),
            Scale = new Vector3(scale.Value),
            SnapMode = snapMode,
        }));
    }
}
