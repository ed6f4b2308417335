using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores a point of the border about level with a character.</summary>
public sealed class BrkGenerateNearestBorderPositionInLocation : OwnerAction
{
    public SharedVector3 storeResult = new();

    protected override void Apply(CharacterModel character) =>
        storeResult.Value = NearestLocationBorderPointOfInterest.Generate(character, Context.Location, Context.World);
}
