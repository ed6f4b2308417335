/*
 * Finds what stands within a radius of a point by walking the cells that an iterator offers and
 * measuring each position listed in them. The typed queries name the cell's list and the way from
 * a position to its owner, and leave the walk to Query; QueryCharactersXZ has its own walk, since
 * its distance test ignores height. Iterators are taken from a stack and given back after the
 * walk, so a query started inside another gets one of its own. The grid must have been set up
 * first.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Collections;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <content>What stands near a point. The queries add to the caller's list and allocate nothing.</content>
public sealed partial class LocationGrid
{
    /// <summary>
    /// The iterators that nobody holds at the moment. They are kept through Free and Setup.
    /// </summary>
    private readonly Stack<QueryGridIterator> _iterators = new();

    public void QueryCharacters(Vector3 center, float radius, List<GameCharacterController> result) =>
        Query(center, radius, result, static cell => cell.Characters, static position => position.Character);

    /// <summary>On the ground: however far above or below the centre they are.</summary>
    public void QueryCharactersXZ(Vector3 center, float radius, List<CharacterModel> result)
    {
        var iterator = GetPooledQueryGridIterator();
        iterator.Query(center, radius);
        while (iterator.Next())
        {
            if (GetGridCell(iterator) is not { } cell)
                continue;
            foreach (var position in cell.Characters.AsSpan())
            {
                // An empty slot of the list reads as null. The cells only narrow the search, so
                // each position is still measured.
                if (position is not null && position.Position.IsInRangeXZ(center, radius))
                    result.Add(position.Character.Model);
            }
        }
        ReleasePooledQueryGridIterator(iterator);
    }

    public void QueryResourceObjects(Vector3 center, float radius, List<LocationResourceController> result) =>
        Query(center, radius, result, static cell => cell.ResourceObjects, static position => position.ResourceObject);

    public void QueryUseTargets(Vector3 center, float radius, List<IUseTargetController> result) =>
        Query(center, radius, result, static cell => cell.UseTargets, static position => position.UseTargetController);

    /// <summary>The chests, buildings, behaviour objects or others that are of a class.</summary>
    public void QueryFollowers<T>(Vector3 center, float radius, List<T> result) where T : class =>
        Query(center, radius, result, static cell => cell.SceneObjects,
            static position => (position as FollowerGridPosition)?.Follower as T);

    /// <summary>For walking the cells by hand; give it back with <see cref="ReleasePooledQueryGridIterator"/>.</summary>
    public QueryGridIterator GetPooledQueryGridIterator()
    {
        if (_engine is null)
            throw new InvalidOperationException("The grid has no location.");
        var iterator = _iterators.TryPop(out var free) ? free : new QueryGridIterator();
        // Needed for a reused iterator too: it may last have walked the cells of another location.
        iterator.SetSpaceTransform(SpaceTransform);
        return iterator;
    }

    public void ReleasePooledQueryGridIterator(QueryGridIterator iterator)
    {
        iterator.Reset();
        _iterators.Push(iterator);
    }

    /// <summary>
    /// The cast turns a negative index into a huge one, -1 into 4294967295, so one comparison
    /// rejects both ends of the table.
    /// </summary>
    public SceneObjectGridCell? GetGridCell(QueryGridIterator iterator) =>
        (uint)iterator.TableIndex < _table.Length ? _table[iterator.TableIndex] : null;

    private void Query<TPosition, T>(
        Vector3 center, float radius, List<T> result, Func<SceneObjectGridCell, FixedIndexList<TPosition>> listOf,
        Func<TPosition, T?> ownerOf)
        where TPosition : CategorizedGridPosition
        where T : class
    {
        var iterator = GetPooledQueryGridIterator();
        iterator.Query(center, radius);
        while (iterator.Next())
        {
            if (GetGridCell(iterator) is not { } cell)
                continue;
            foreach (var position in listOf(cell).AsSpan())
            {
                // Squares are compared, height included: with a radius of 4, something 3 along and
                // 4 up gives 25 against 16 and is left out, while something at exactly the radius
                // counts. An owner of null, such as a follower of another class, is skipped.
                if (position is not null && Vector3.DistanceSquared(position.Position, center) <= radius * radius
                    && ownerOf(position) is { } owner)
                    result.Add(owner);
            }
        }
        ReleasePooledQueryGridIterator(iterator);
    }
}
