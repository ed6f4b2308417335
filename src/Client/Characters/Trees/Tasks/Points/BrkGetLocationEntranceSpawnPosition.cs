/*
 * The generator returns a point and tells through found whether it counts; the point is stored
 * either way, so read it only if the task succeeds.
 */
using Murvel.Model.Places;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores where the generator has put an entrance.</summary>
public sealed class BrkGetLocationEntranceSpawnPosition : InstantAction
{
    public SharedString entranceName = new();
    public SharedVector3 storeResult = new();

    protected override bool Try()
    {
        storeResult.Value = LocationEntranceSpawnPosition.Generate(Context.Location, entranceName.Text(), out var found, Context.World);
        return found;
    }
}
