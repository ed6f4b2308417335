/*
 * Routes the objects of a location to the collection for their kind, so that a caller needn't know
 * which one holds them. Creation goes by the settings that a provider produces, while placing,
 * checking and removing go by the object's runtime type. Removal also accepts landmarks and
 * finishes by updating the object's pool item, if it has one. The layers of the live population
 * are found from the saved data instead.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Model.Places;

public sealed partial class LocationModel
{
    /// <summary>The layers of the live population that have saved objects, once for each. The objects themselves needn't be made for that.</summary>
    public IEnumerable<LocationLiveCellLayerModel> SavedLiveLayers
    {
        // Evaluated lazily, so each enumeration reads the saved data as it stands then. Repeats
        // are kept: three saved objects of one layer yield that layer three times.
        get
        {
            foreach (var entry in _data.Characters.Objects.Values.Concat(_data.ResourceObjects.Objects.Values).Concat(_data.LootObjects.Objects.Values))
            {
                // An entry without an item, a live placer or either id is skipped. Without a live
                // population the conditional call gives null, which isn't equal to true, so
                // nothing is yielded.
                if (entry.Item?.LivePlacer is { LiveCellId: { } cellId, PlacerManagerId: { } managerId }
                    && Live?.LiveCells.TryGetLiveCellLayerByLocationLiveCellInstanceId(cellId, managerId, out var layer) == true)
                    yield return layer;
            }
        }
    }

    /// <summary>Null when the provider describes nothing that can be created, or its container came up empty.</summary>
    public LocationObjectModel? CreateLocationObject(LocationObjectSettingsProvider provider) => provider.ProduceSettings() switch
    {
        { CharacterSettings: { } character } => Characters.CreateAvatar(character),
        { ResourceObjectSettings: { } resource } => ResourceObjects.CreateResourceObject(resource),
        { LootObjectSettings: { } loot } => LootObjects.CreateLootObject(loot),
        _ => null,
    };

    public CharacterModel? CreateCharacter(CharacterSettingsProvider provider) => Characters.CreateAvatar(provider.ProduceSettings());

    public ResourceObjectModel? CreateResourceObject(ResourceObjectSettingsProvider provider) =>
        ResourceObjects.CreateResourceObject(provider.ProduceSettings());

    public LootObjectModel CreateLootObject(LootObjectSettingsProvider provider) =>
        LootObjects.CreateLootObject(provider.ProduceSettings());

    public void PlaceObjectToLocation(LocationObjectModel item)
    {
        switch (item)
        {
            case CharacterModel character:
                Characters.PlaceObjectToLocation(character);
                break;
            case ResourceObjectModel resource:
                ResourceObjects.PlaceObjectToLocation(resource);
                break;
            case LootObjectModel loot:
                LootObjects.PlaceObjectToLocation(loot);
                break;
            default:
                throw NotDispatched(item);
        }
    }

    /// <summary>
    /// The lookup goes by instance id and not by reference, so another model with the same id
    /// counts as placed too.
    /// </summary>
    public bool CheckObjectPlacedToLocation(LocationObjectModel item) => item switch
    {
        CharacterModel => Characters.TryGetCharacterByInstanceId(item.InstanceId, out _),
        ResourceObjectModel => ResourceObjects.TryGetResourceObjectByInstanceId(item.InstanceId, out _),
        LootObjectModel => LootObjects.TryGetLootObjectByInstanceId(item.InstanceId, out _),
        _ => throw NotDispatched(item),
    };

    public void RemoveLocationObject(LocationObjectModel item)
    {
        switch (item)
        {
            case CharacterModel character:
                Characters.RemoveCharacterFromLocation(character);
                break;
            case ResourceObjectModel resource:
                ResourceObjects.RemoveResourceObjectFromLocation(resource);
                break;
            case LootObjectModel loot:
                LootObjects.RemoveLootObjectFromLocation(loot);
                break;
            // This case must stay above the general landmark case, which would otherwise take
            // filled landmarks as well. A landmark that still holds two objects throws and names
            // both; one that holds none is removed.
            case LocationLandmarkModel { LocationObjects.Count: > 0 } landmark:
                throw new InvalidOperationException("Landmark has to be empty before removing from location. objects: "
                    + string.Join(", ", landmark.LocationObjects.Select(held => held.DebugName)));
            case LocationLandmarkModel landmark:
                Landmarks.RemoveLandmarkFromLocation(landmark);
                break;
            default:
                throw new NotSupportedException($"no removing code for {item.GetType().Name}");
        }

        // Comes after the switch so that the pool item is updated once the object is out; a
        // removal that throws never gets here.
        item.LocationObjectLivePlacer?.PoolItem?.UpdateObjectPlacingInLocation();
    }

    /// <summary>
    /// Returns the exception instead of throwing it, so that the throw stands at the caller, where
    /// it can also serve as an arm of a switch expression.
    /// </summary>
    private static InvalidOperationException NotDispatched(LocationObjectModel item) =>
        new($"common dispatching is supported only for characters, resource objects and loot objects. Not for {item.GetType().Name}");
}
