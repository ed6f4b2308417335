/*
 * Applies each request of the player directly to the location's BuilderModel, or to the
 * collection, bonus or defence slot concerned. Building and upgrading pay first and change the
 * base second; removal takes the building away first and then refunds it. Nothing is queued, so
 * the effect is there when a method returns. Work that belongs to the server is left empty or
 * logged as an error.
 */
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Home;

/// <summary>The console of the player's own locations: it pays and makes each change at once.</summary>
public sealed class LocalBuilderConsole(LocationModel location, World world) : IBuilderConsole
{
    private BuilderModel Builder => location.BuilderWriter;

    /// <summary>
    /// The interface's form; it passes no tag, so the building is not linked to any name given by a
    /// server.
    /// </summary>
    public BuildingModel BuildBuilding(BuilderGridPosition pos, int rotateIndex, BuildingDescription description, bool allowPayFromInbox) =>
        BuildBuilding(pos, rotateIndex, description, allowPayFromInbox, genReferenceTag: null);

    /// <param name="genReferenceTag">What a server calls the building.</param>
    public BuildingModel BuildBuilding(
        BuilderGridPosition pos, int rotateIndex, BuildingDescription description, bool allowPayFromInbox, string? genReferenceTag)
    {
        (string source, string subSource) = description.Type == "clan" ? ("collection", "new") : ("building", "construction");
        // Payment comes before the building is set, so if Pay throws, no building appears unpaid.
        Builder.Pay(description.BuildRecipe, allowPayFromInbox, source, subSource);
        var building = Builder.SetBuilding(pos, rotateIndex, description, genReferenceTag: genReferenceTag);
        world.Tutorial.BuildingAdded = true;
        return building;
    }

    /// <summary>
    /// The inner call runs first: the building leaves the list and the grid, and the returned
    /// object is then used to work out the refund.
    /// </summary>
    public void RemoveBuilding(BuilderGridPosition pos) => Builder.RefundBuilding(Builder.RemoveBuildingAt(pos));

    public BuildingModel UpgradeBuilding(BuildingModel oldBuilding, bool allowPayFromInbox, bool skipConstructionTime)
    {
        // The price is taken for the old building, so this has to happen before the upgrade
        // replaces it.
        Builder.PayUpgrade(oldBuilding, allowPayFromInbox, "building", "upgrade");
        return Builder.UpgradeBuilding(oldBuilding, skipConstructionTime);
    }

    /// <summary>
    /// Only a clan building upgrades modules here; for any other the cast gives null and nothing
    /// happens.
    /// </summary>
    public void UpgradeModule(BuildingModel building, BuildingModuleModel module) => (building as ClanBuildingModel)?.UpgradeModule(module);

    /// <summary>
    /// The building is looked up again by oldCoords, which must therefore be where it stands now.
    /// </summary>
    public void TranslateBuilding(
        BuildingModel building, BuilderGridPosition oldCoords, BuilderGridPosition newCoords, int newRotationIndex) =>
        Builder.TranslateBuilding(oldCoords, newCoords, newRotationIndex);

    public void AddToBuildingCollection(BuildingModel building, string stackId, int amount, IReadOnlyList<IInventoryStack> stacks)
    {
        building.Collection?.Add(stackId, amount, stacks);
        building.BuildingData.Collection.LastAddedStackToCollectionTs = world.TsNow.Now;
    }

    /// <summary>
    /// A module without a collection ignores the call.
    /// </summary>
    public void AddToModuleCollection(
        BuildingModel building, BuildingModuleModel module, string stackId, int amount, IReadOnlyList<IInventoryStack> stacks) =>
        module.Collection?.Add(stackId, amount, stacks);

    /// <summary>
    /// Fuel is counted by the amount alone, from the current time; a module without an active bonus
    /// takes none.
    /// </summary>
    public void AddFuel(BuildingModel building, BuildingModuleModel module, string stackId, int amount, IReadOnlyList<IInventoryStack> stacks) =>
        module.ActiveBonus?.AddFuel(amount, world.TsNow.Now);

    /// <summary>Only the server can pay gold.</summary>
    public void GetGold(BuildingModel building, BuildingModuleModel module)
    {
        GameLog.Error("LocalBuilderConsole.GetGold shouldn't be called!");
        module.ActiveBonus?.Empty();
    }

    public void BoostGoldIncome(BuildingModel building, BuildingModuleModel module) => module.ActiveBonus?.AddFuelToAmount(world.TsNow.Now);

    /// <summary>Only the server assigns defenders.</summary>
    public void AssignDefender(BuildingModel building, DefenceSlot slot)
    {
    }

    public void AddDefenderEquip(BuildingModel building, DefenceSlot slot, IInventoryStack stack, string targetCellId)
    {
        // Only the first inventory part is searched. An unknown cell id ends the call with the
        // slot unchanged.
        if (slot.EquipInventories.InventoryParts[0].Cells.Find(cell => cell.Id == targetCellId) is not { } target)
            return;

        if (!target.IsEmpty())
            target.Remove();
        target.Add(stack);
    }

    public void AddDefenderFuel(BuildingModel building, DefenceSlot slot, IInventoryStack stack) => slot.Fuel.AddFuel(stack, world.TsNow.Now);

    /// <summary>
    /// Each change is complete when its method returns, so there is never one to wait for.
    /// </summary>
    public bool IsWaitingForServerApprove(BuildingModel building, BuildingModuleModel? module) => false;
}
