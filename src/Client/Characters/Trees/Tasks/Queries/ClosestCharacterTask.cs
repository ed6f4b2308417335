using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Searches the characters around a point for the nearest that matches; of equally near ones, the first.</summary>
public abstract class ClosestCharacterTask : InstantAction
{
    protected abstract bool Matches(CharacterModel other);

    protected CharacterModel? FindClosest(Vector3 center, float range)
    {
        var grid = Context.World.Providers.SpatialPartitioning;
        using var query = grid.TakeQuery();
        grid.QueryCharactersInRange(query.Characters, center, range);
        CharacterModel? best = null;
        foreach (var other in query.Characters)
        {
            if ((best is null || center.IsNearest(other.Position, best.Position)) && Matches(other))
                best = other;
        }

        return best;
    }
}
