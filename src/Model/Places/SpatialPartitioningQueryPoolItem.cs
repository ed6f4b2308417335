using Murvel.Model.Characters;

namespace Murvel.Model.Places;

/// <summary>
/// The result lists of a range query, reused so that a query allocates nothing. Take one with
/// <see cref="SpatialPartitioningProvider.TakeQuery"/>; disposing gives it back.
/// </summary>
public sealed class SpatialPartitioningQueryPoolItem(Stack<SpatialPartitioningQueryPoolItem> pool) : IDisposable
{
    public List<CharacterModel> Characters { get; } = [];

    public List<ResourceObjectModel> ResourceObjects { get; } = [];

    public void Clear()
    {
        Characters.Clear();
        ResourceObjects.Clear();
    }

    public void Dispose()
    {
        Clear();
        pool.Push(this);
    }
}
