/*
 * Leaves the choice to the generator, which gets the location and the world; there is no failing
 * case here.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores any point of the location.</summary>
public sealed class BrkGenerateRandomPointInLocation : SimpleAction
{
    public SharedVector3 storeResult = new();

    protected override void Apply() => storeResult.Value = RandomPointInDistantionPointOfInterest.Generate(Context.Location, Context.World);
}
