using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Searches the characters around a point for the nearest that matches; of equally near ones, the first.</summary>
public abstract class ClosestCharacterTask : InstantAction
{
    private readonly List<CharacterModel> _near = [];

    protected abstract bool Matches(CharacterModel other);

    protected CharacterModel? FindClosest(Vector3 center, float range)
    {
        Context.World.Providers.SpatialPartitioning.QueryCharactersInRange(_near, center, range);
        CharacterModel? best = null;
        foreach (var other in _near)
        {
            if ((best is null || center.IsNearest(other.Position, best.Position)) && Matches(other))
                best = other;
        }

        _near.Clear();
        return best;
    }
}
