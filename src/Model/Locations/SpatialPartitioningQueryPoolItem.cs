namespace Murvel.Model.Locations;

/// <summary>The result lists of a range query, reused so that a query allocates nothing.</summary>
public sealed class SpatialPartitioningQueryPoolItem
{
    public List<CharacterModel> Characters { get; } = [];

    // Awaits LocationResourceObjects: ResourceObjects.

    public void Clear()
    {
        Characters.Clear();
        // Awaits LocationResourceObjects: clear ResourceObjects.
    }
}
