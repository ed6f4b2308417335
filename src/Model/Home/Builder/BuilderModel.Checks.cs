/*
 * Answers whether a building may be placed, moved, upgraded or removed, as a CheckBuilding reason
 * or a plain bool. The checks that return a reason stop at the first test that fails, so the order
 * of the tests decides which reason the caller gets. New buildings go through CheckBuildBuilding
 * and moved ones through CheckTraslateSetBuilding; both rest on IsPlaceFree and IsZoneFree, which
 * read the layers of Grid. Counts come from Buildings, and costs are compared with
 * StorageInventories.
 */
using Murvel.Model.Company;
using static Murvel.Model.Home.BuilderGridModel;

namespace Murvel.Model.Home;

/// <content>
/// Whether something may be done. The checks change nothing, and those of a place allocate nothing: the scene asks them every frame.
/// </content>
public sealed partial class BuilderModel
{
    private const string ConstructionLimitAmountId = "brk2_construction_limit";

    /// <summary>
    /// Watchtowers and fields have caps of their own, and for them neither the two limit lookups
    /// nor MaxAmount is read.
    /// </summary>
    public int GetMaxBuildingsCount(BuildingDescription description)
    {
        if (description.SubType == "watchtower")
            return _world.Player.ClanBuildingPassiveBonuses.WatchtowersCount;
        if (description.SubType == FieldsHelper.FieldBuildingSubType)
            return FieldsHelper.GetFieldsMaxPossibleAmount(_world.References);

        // Both lookups run before the test below, because the sum needs both out values even when
        // just one source knows the building.
        bool byStory =
            _world.BattlepassSystem.BattlepassStory.BattlepassModel.Levels.TryGetBuildingLimit(description.Id, out int storyLimit);
        bool byNexus = _world.NexusTree.TryGetBuildingLimit(description, out int nexusLimit);
        // The two limits add up and replace MaxAmount: 2 from the story and 3 from the nexus allow
        // 5, even if MaxAmount is 1.
        return byStory || byNexus ? storyLimit + nexusLimit : description.MaxAmount;
    }

    public int GetCurrentConstructionsCount()
    {
        int count = 0;
        for (int i = 0; i < Buildings.Count; i++)
        {
            if (Buildings.Values[i].IsUnderConstruction())
                count++;
        }

        return count;
    }

    /// <summary>
    /// Tests the count, then the place, the free zone, the construction limit and at last the
    /// price. With checkRecipe false an Ok says nothing about whether the player can pay.
    /// </summary>
    public CheckBuilding CheckBuildBuilding(BuilderGridPosition pos, int rotationIndex, BuildingDescription description, bool checkRecipe)
    {
        if (CheckCount(description) is var count and not CheckBuilding.Ok)
            return count;

        var footprint = BuilderGridRect.Footprint(description, pos, rotationIndex);
        // Later tiers of a line that is upgraded in place stand over the one before; the first needs room like any other.
        if (description is not { ManageUpgradeFromBuildMenu: true, PrevTier: not null } && !IsPlaceFree(footprint))
            return CheckBuilding.Place;
        if (!IsZoneFree(description, footprint))
            return CheckBuilding.FreeZone;
        if (!CanStartConstruction(description))
            return CheckBuilding.SimultaneousConstructionsLimit;
        return checkRecipe ? CheckBuildBuildingPrice(description) : CheckBuilding.Ok;
    }

    public bool CheckBuildBuilding(BuildingDescription description, int rotationIndex, BuilderGridPosition pos) =>
        CheckBuildBuilding(pos, rotationIndex, description, checkRecipe: true) == CheckBuilding.Ok;

    /// <summary>
    /// A description without a BuildRecipe gives Price, since null is not equal to true.
    /// </summary>
    public CheckBuilding CheckBuildBuildingPrice(BuildingDescription description) =>
        description.BuildRecipe?.CheckRecipe(StorageInventories) == true ? CheckBuilding.Ok : CheckBuilding.Price;

    /// <summary>
    /// The ground is asked first, so a blocked cell is reported even when the count or the price
    /// would fail too.
    /// </summary>
    public CheckBuilding CheckFinishBuilding(BuildingDescription description, int rotationIndex, BuilderGridPosition selectCoords) =>
        Grid.BattleApi.CheckBuildingIsBlocked(description, selectCoords, rotationIndex) is var ground and not CheckBuilding.Ok
            ? ground
            : CheckBuildBuilding(selectCoords, rotationIndex, description, checkRecipe: true);

    /// <summary>
    /// A moved building needs just a valid new place, with no count or price. A later tier upgraded
    /// from the build menu is checked at selectCoordsBuilder without asking whether the ground is
    /// blocked; other buildings are checked at selectCoords, ground included.
    /// </summary>
    public bool CanFinishBuilding(
        BuildingDescription description, int rotationIndex, BuilderGridPosition selectCoords, BuilderGridPosition selectCoordsBuilder,
        bool checkMovedSourceBuilding, BuilderGridPosition? oldViewPosition)
    {
        if (checkMovedSourceBuilding)
            return CheckTranslateBuilding(description, rotationIndex, selectCoords, oldViewPosition) == CheckBuilding.Ok;
        return description is { ManageUpgradeFromBuildMenu: true, PrevTier: not null }
            ? CheckBuildBuilding(description, rotationIndex, selectCoordsBuilder)
            : CheckFinishBuilding(description, rotationIndex, selectCoords) == CheckBuilding.Ok;
    }

    public CheckBuilding CheckTranslateBuilding(
        BuildingDescription description, int rotationIndex, BuilderGridPosition selectCoords, BuilderGridPosition? oldViewPosition)
    {
        // Without the old position the building to be moved can't be looked up.
        if (oldViewPosition is not { } oldCoords)
            return CheckBuilding.Error;
        return Grid.BattleApi.CheckBuildingIsBlocked(description, selectCoords, rotationIndex) is var ground and not CheckBuilding.Ok
            ? ground
            : CheckTranslateBuilding(oldCoords, selectCoords, rotationIndex);
    }

    /// <summary>
    /// Finds the building by a cell it stands on now, so it must be asked before the grid is
    /// changed. An empty old cell gives Place.
    /// </summary>
    public CheckBuilding CheckTranslateBuilding(BuilderGridPosition oldCoords, BuilderGridPosition newCoords, int newRotationIndex) =>
        Buildings.TryGetBuildingByBuilderGrid(oldCoords, out var building)
            ? CheckTraslateSetBuilding(newCoords, building, newRotationIndex)
            : CheckBuilding.Place;

    public CheckBuilding CheckTraslateSetBuilding(BuilderGridPosition pos, BuildingModel building, int newRotationIndex)
    {
        // The footprint is taken with the new rotation, as turning may swap its sides.
        var footprint = BuilderGridRect.Footprint(building.Description, pos, newRotationIndex);
        // Its own cells count as free, so it may overlap where it stands: a 2 by 2 building can
        // move one column although half of the new footprint is still its own.
        if (!IsPlaceFree(footprint, building.InstanceId))
            return CheckBuilding.Place;
        return IsZoneFree(building.Description, footprint, building.InstanceId) ? CheckBuilding.Ok : CheckBuilding.FreeZone;
    }

    public CheckBuilding CheckUpgradeBuilding(BuildingModel? building)
    {
        // Null fails this pattern as well, so the lines below can rely on a building that is
        // whole, has a next tier and isn't under construction.
        if (building is not { IsBroken: false, Description.NextTier: { } next } || building.IsUnderConstruction())
            return CheckBuilding.Error;
        // Asked for the next tier, since that is the one to be constructed and it may be instant.
        if (!CanStartConstruction(next))
            return CheckBuilding.SimultaneousConstructionsLimit;
        if (building is ContainerBuildingModel { Description.ContainerType: ContainerType.Wagon } && !_world.Player.Wagon.IsAtHome)
            return CheckBuilding.WagonNotHome;
        // Outside the build menu, a collection that exists must be complete before the upgrade; no
        // collection at all is no obstacle.
        if (!building.Description.ManageUpgradeFromBuildMenu && building.Collection is { IsCompleted: false })
            return CheckBuilding.Error;

        // What lies in the collection is not paid again, so it need not be in the storage either.
        var missing = CalculateAllIngredients(CalculateRecipesRequiredToUpgradeBuilding(building)).Select(required =>
            KeyValuePair.Create(required.Key, required.Value - (building.Collection?.Amounts.GetValueOrDefault(required.Key) ?? 0)));
        // If 10 are required and 4 lie in the collection, the storage must hold 6. Without an
        // upgrade recipe nothing is missing and the result is Ok.
        return CheckHasIngredients(missing) ? CheckBuilding.Ok : CheckBuilding.Price;
    }

    public bool CheckConstructionAutoUpgrade(BuildingModel? building) =>
        building is ConstructionBuildingModel { Description.ManualUpgrade: false } && CheckUpgradeBuilding(building) == CheckBuilding.Ok;

    public bool CheckUnderConstruction(BuildingModel? building) => building is not null && building.IsUnderConstruction();

    /// <summary>
    /// With checkRecipe false the tests for picking up, refund space and contents are skipped, but
    /// the grid must still show one building over the whole footprint.
    /// </summary>
    public CheckBuilding CheckRemoveBuilding(BuildingModel? building, bool checkRecipe)
    {
        if (building is null || !CheckBuildingRect(building))
            return CheckBuilding.Error;

        if (checkRecipe)
        {
            if (building.Description.NotPickable)
                return CheckBuilding.NotPickable;

            var refund = GetAllIngredientsOfBuilding(building);
            // It is enough that the refund fits in one of the two orders, player first or storage
            // first. The building's own id is passed because its room goes away with it.
            if (!CheckRefundSpace(building.InstanceId, true, refund) && !CheckRefundSpace(building.InstanceId, false, refund))
                return CheckBuilding.NoInventoryPlace;
            if (!building.CheckRemove())
                return CheckBuilding.SomethingInside;
        }

        // Broken comes last, so it means that the tests above have passed, not that they were
        // skipped.
        return building.IsBroken ? CheckBuilding.Broken : CheckBuilding.Ok;
    }

    public bool CheckBuildingRect(BuildingModel building) => building.AlignToGrid && Grid.CheckBuildingRect(Footprint(building));

    public bool CheckDefenceModeAvailable() =>
        Buildings.GetBuildingBySubType("hq") is ClanBuildingModel hq && hq.FindBonus<TakeGoldBuildingActiveBonusModel>() is not null;

    public bool IsAnyBuildingBroken() => Buildings.Values.Any(building => building.IsBroken);

    /// <summary>
    /// A field has two caps, and the final one must be tested first. With a possible maximum of 6
    /// and a present one of 4, the count 4 gives WellLevelTooLow and 6 gives Limit; the other way
    /// round, 6 would give WellLevelTooLow too.
    /// </summary>
    private CheckBuilding CheckCount(BuildingDescription description)
    {
        bool isField = description.SubType == FieldsHelper.FieldBuildingSubType;
        int count = description.ManageUpgradeFromBuildMenu && !isField
            ? Buildings.CountBuilding(description.Id)
            : Buildings.CountSameTypeBuilding(description.Id);
        if (count >= GetMaxBuildingsCount(description))
            return CheckBuilding.Limit;
        return isField && count >= FieldsHelper.GetFieldsMaxAmount(_location, _world.References)
            ? CheckBuilding.WellLevelTooLow
            : CheckBuilding.Ok;
    }

    /// <summary>
    /// The bounds come first because the grid clamps positions: a footprint hanging over the edge
    /// would be read as edge cells and could seem free.
    /// </summary>
    private bool IsPlaceFree(BuilderGridRect footprint, string? ownInstanceId = null) =>
        Grid.RectInsideGrid(footprint) && Grid.IsRectFree(Layer.Placement, footprint, ownInstanceId);

    /// <summary>
    /// The border here adds to the one stored in the layer. A one-cell building in column 5 fills 4
    /// to 6 there, so another is refused in column 7, which asks for 6 to 8, and fits in 8. Border
    /// cells beyond the grid clamp to its edge, so they need no bounds test.
    /// </summary>
    private bool IsZoneFree(BuildingDescription description, BuilderGridRect footprint, string? ownInstanceId = null) =>
        !description.HasFreeZone || Grid.IsRectFree(Layer.FreeZone, footprint.Grow(1), ownInstanceId);

    /// <summary>
    /// Instant constructions take no slot. For the others the limit is worked out anew on each
    /// call, and reaching it is enough to refuse: with a limit of 2, a third must wait.
    /// </summary>
    private bool CanStartConstruction(BuildingDescription description) =>
        description.IsInstantConstruction
        || GetCurrentConstructionsCount() < _world.References.Amounts[ConstructionLimitAmountId].Amount.Generate(_world.Player, _world);
}
