using Murvel.Model.Characters;

namespace Murvel.Model.Places;

/// <summary>The result lists of a range query, reused so that a query allocates nothing.</summary>
public sealed class SpatialPartitioningQueryPoolItem
{
    public List<CharacterModel> Characters { get; } = [];

    public List<ResourceObjectModel> ResourceObjects { get; } = [];

    public void Clear()
    {
        Characters.Clear();
        ResourceObjects.Clear();
    }
}
