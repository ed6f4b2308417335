/*
 * Each query lets the grid fill a private list of controllers, then adds their models to the
 * caller's list. The caller's list is not emptied first, so results of several queries can be
 * gathered in it.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>Tells the rules who and what is near a point, from the location's grid.</summary>
public sealed class BattleSpatialPartitioningProvider(LocationGrid grid) : SpatialPartitioningProvider
{
    /// <summary>
    /// Reused by each query to spare a new list; emptied afterwards, so that no controllers are
    /// held on to.
    /// </summary>
    private readonly List<GameCharacterController> _characters = [];
    private readonly List<LocationResourceController> _resources = [];

    public override void QueryCharactersInRange(List<CharacterModel> result, Vector3 position, float radius)
    {
        grid.QueryCharacters(position, radius, _characters);
        foreach (var character in _characters)
            result.Add(character.Model);
        _characters.Clear();
    }

    public override void QueryResourceObjectsInRange(List<ResourceObjectModel> result, Vector3 position, float radius)
    {
        grid.QueryResourceObjects(position, radius, _resources);
        foreach (var resource in _resources)
            result.Add(resource.ResourceModel);
        _resources.Clear();
    }
}
