/*
 * Turns a partial request into complete ResourceObjectSettings. ProduceSettings first has
 * SelectDescription settle which resource object is meant, since without one there is nothing to
 * create. Placement that the caller left null then comes from the generated item if there is one,
 * and otherwise from a default. The properties are only read here, so they must be set before the
 * call.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Model.Places;

/// <summary>Takes what a caller knows of a resource object to create, and works out the rest. What is given explicitly wins.</summary>
public sealed class ResourceObjectSettingsProvider
{
    public required World World { get; set; }
    public LocationModel? Location { get; set; }
    public string? InstanceId { get; set; }
    public ResourceObjectDescription? ResourceObjectDescription { get; set; }
    public Vector3? Position { get; set; }
    public Vector3? RotationEuler { get; set; }
    public Vector3? Scale { get; set; }
    public SnapMode? SnapMode { get; set; }

    /// <summary>-1 for any.</summary>
    public int PrefabIndex { get; set; } = -1;

    public IReadOnlyList<IInventoryStack>? LootInventory { get; set; }
    public double? TsNow { get; set; }

    /// <summary>It is no mistake if nothing comes of it, as with a container that has nothing for the player's level.</summary>
    public bool ApproveEmptySpawn { get; set; }

    public GenItem? ResourceGenItem { get; set; }
    public ItemGenResult? ItemGenResult { get; set; }
    public ResourceContainerVariantDescription? ResourceContainerVariant { get; set; }
    public LocationLivePoolTemplateObject? LocationLivePoolTemplateObject { get; set; }
    public SpawnParameters? SpawnParameters { get; set; }

    /// <summary>
    /// Returns null only if no description was found and ApproveEmptySpawn is set; without that
    /// flag the same case throws.
    /// </summary>
    public ResourceObjectSettings? ProduceSettings()
    {
        if (SelectDescription() is not { } description)
            return ApproveEmptySpawn ? null : throw new NotImplementedException("ResourceObjectDescription is not provided.");

        // An ItemGenResult counts only together with a ResourceGenItem. Alone it is ignored, and
        // position and rotation fall back to zero and scale to one.
        var generated = ResourceGenItem is null ? null : ItemGenResult;
        // The fallbacks run only for values not given, so an explicit RotationEuler or PrefabIndex
        // also spares its random draw.
        return new ResourceObjectSettings
        {
            InstanceId = InstanceId,
            InitialPlaceToLocation = LocationLivePoolTemplateObject is null,
            UseLivePoolTemplateObject = SpawnParameters?.UseLivePoolTemplateObject ?? false,
            Description = description,
            Position = Position ?? (generated is null ? Vector3.Zero : SpawnParameters.PositionOf(generated, SpawnParameters)),
            RotationEuler = RotationEuler
                ?? (generated is null ? Vector3.Zero : SpawnParameters.RotationOf(generated, SpawnParameters, World)),
            Scale = Scale ?? generated?.Scale ?? Vector3.One,
            SnapMode = SnapMode ?? ResourceGenItem?.SnapMode ?? default,
            PrefabIndex = PrefabIndex == -1 ? World.Randoms.EngineRange(0, description.Prefabs.Count) : PrefabIndex,
            LootInventory = LootInventory,
            TsNow = TsNow ?? World.TsNow.Now,
        };
    }

    /// <summary>
    /// An explicit description wins, then a generated item that is no container, then the pool
    /// template's own description, and last the container variant. Null means that none of them
    /// applies.
    /// </summary>
    private ResourceObjectDescription? SelectDescription()
    {
        var references = World.References;
        var variant = ResourceContainerVariant ?? LocationLivePoolTemplateObject?.ResourceObjectVariantDescription;
        var container = ResourceGenItem is null ? null : references.ResourceContainers.GetValueOrDefault(ResourceGenItem.ItemId);
        // This runs before the explicit description is looked at, so a generated item without a
        // variant needs Location and ItemGenResult even when ResourceObjectDescription is set.
        if (ResourceGenItem is not null && variant is null)
        {
            var location = Location ?? throw new InvalidOperationException("Location is not provided for ResourceGenItem.");
            if (ItemGenResult is null)
                throw new InvalidOperationException("ItemGenResult is not provided for ResourceGenItem.");
            // The location picks the variant of a container; if it has none to offer, the variant
            // stays null and the selection can end empty.
            variant = container is null ? null : location.QueryResourceContainerVariant(container);
        }

        if (ResourceObjectDescription is not null)
            return ResourceObjectDescription;
        // An ItemId that names no container is itself the id of a resource object.
        if (ResourceGenItem is not null && container is null)
            return references.ResourceObjects[ResourceGenItem.ItemId];
        return LocationLivePoolTemplateObject?.ResourceObjectDescription
            ?? (variant is null ? null : references.ResourceObjects[variant.ResourceObjectId]);
    }
}
