/*
 * Opens a chest's saved inventories with the layout of its current tier and reports their changes
 * as changes of the building. When a location sets the chest up, its configured rewards are
 * awarded to the chest itself, which is why it is an IEntity.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>A chest. Rewards can be granted into it.</summary>
[TypeKey<BuildingModel>("container")]
public sealed class ContainerBuildingModel : BuildingModel, IEntity
{
    private readonly World _world;

    public ContainerBuildingModel(ContainerBuildingDescription description, string instanceId, ContainerBuildingData data, World world)
        : base(description, instanceId, data, world)
    {
        Description = description;
        _world = world;

        // An upgraded chest keeps its contents and gets the cells of its new tier.
        if (data.Inventories.Count > 0)
            data.Inventories[0].Id = description.Inventory.Id;
        // Must follow the change of id above, so that the saved inventory is opened under the new
        // tier's id.
        Inventories = SavedInventories.Open(data.Inventories, description.Inventory, world);
        Inventories.InventoryChanged += _ => CallChanged();
    }

    public new ContainerBuildingDescription Description { get; }

    /// <summary>
    /// The id of the tier, not of the instance, so two chests of one tier share it.
    /// </summary>
    public string Id => Description.Id;

    public IInventories Inventories { get; }

    /// <summary>
    /// One occupied cell is enough to block removal.
    /// </summary>
    public override bool CheckRemove() => Inventories.OccupiedCellsCount() == 0;

    protected override void OnApplyLocationBuildingInitializer(BuildingLocationDescription initializer)
    {
        if (initializer is not ContainerBuildingLocationDescription contents)
            return;

        var references = _world.References;
        // The two ids are independent: both, one or neither may be set, and an empty one is
        // skipped.
        if (contents.StackCollectionId.Length > 0)
            new StackCollectionReward(references.StackCollections[contents.StackCollectionId]).Award(this, _world);
        if (contents.CreationRewardId.Length > 0)
            new ExternalReward(contents.CreationRewardId, references).Award(this, _world);
        // Runs after both awards so that their stacks are marked too, along with any already in
        // the chest.
        foreach (var stack in Inventories.GetAllStacks())
            stack.IsLoot = true;
    }
}
