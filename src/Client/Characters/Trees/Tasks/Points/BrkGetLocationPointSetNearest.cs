using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the nearest set of a group: the location's own list, not a copy.</summary>
public sealed class BrkGetLocationPointSetNearest : OwnerAttempt
{
    public SharedString startsWith = new();
    public SharedVector3List storeResult = new();

    protected override bool Try(CharacterModel character)
    {
        if (!Context.Location.TryGetLocationPointSetNearest(startsWith.Value, character.Position, out var set))
            return false;
        storeResult.Value = set;
        return true;
    }
}
