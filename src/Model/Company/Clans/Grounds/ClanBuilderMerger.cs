/*
 * Brings the player's own clan base into line with what the server reports. TryMakeStateRequest
 * compares revisions to find out what to fetch, and MergeServerState writes the answer: first each
 * building, then the cells without decor, and after a full state it removes what wasn't listed.
 * For each building, MergeServerBuildingState settles place and type before MergeClanBuilding
 * fills in the contents. Messages about fuel or a defender skip all this and go straight to the
 * slot. Sites that the server hasn't told of are spared by the general removal, and their price is
 * owed to the player if they are refused or built over.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Shared.Network.Clans.Building;
using ClanBaseInfoData = Murvel.Shared.Network.Clans.ClanBaseInfoData;

namespace Murvel.Model.Company;

/// <summary>Writes the clan server's messages about the player's own clan base into its location.</summary>
public sealed class ClanBuilderMerger(LocationModel location, World world) : ClanMergerBase(location, world)
{
    /// <summary>Removes the buildings that the server no longer has, and asks for those that have changed.</summary>
    /// <returns>Whether there is anything to ask for.</returns>
    public bool TryMakeStateRequest(ClanBaseInfoData? clanBaseInfo, out StateRequest request)
    {
        var indexes = new List<string>();
        request = new StateRequest { BuildingIndexes = indexes, RequestSiteData = true };
        // With nothing to compare, the request names no building and asks for the site data, and
        // no building is removed.
        if (clanBaseInfo is null)
            return true;

        if (clanBaseInfo.BuildingsRevision is { } revisions)
        {
            // Asks for buildings that are missing here or older than the server's: 4 against 5 is
            // asked for, 5 against 5 isn't.
            indexes.AddRange(revisions
                .Where(server => FindBuilding(server.Key) is not ClanBuildingModel known || known.Revision < server.Value)
                .Select(server => server.Key));
            RemoveAllBut(revisions.Select(server => server.Key));
        }

        request.RequestSiteData = Builder.Grid.CellsWithoutDecorRevision < clanBaseInfo.SiteRevision;
        return indexes.Count > 0 || request.RequestSiteData;
    }

    /// <summary>
    /// Sites that the player has paid for and the server doesn't know: the game may have ended, or the connection, before the request
    /// arrived.
    /// </summary>
    public List<ClanBuildingModel> FindUntoldSites(ClanBaseInfoData clanBaseInfo)
    {
        // Without a list from the server no site counts as known, so all untold ones are returned.
        var known = (clanBaseInfo.BuildingsRevision ?? []).Select(server => server.Key).ToHashSet();
        return Location.Buildings.Get<ClanBuildingModel>().Where(site => site.IsUntold && !known.Contains(site.GetServerInstanceId())).ToList();
    }

    /// <summary>Removes a site that the server has refused.</summary>
    public void TakeBackSite(string index)
    {
        // Once the server has described the site it is no longer untold, and a refusal that comes
        // late leaves it standing.
        if (FindBuilding(index) is ClanBuildingModel { IsUntold: true } site)
            RemoveAndRepay(site);
    }

    public void MergeServerState(StateResponse state)
    {
        var buildings = state.Buildings?.ToList() ?? [];
        foreach (var (_, building) in buildings)
            MergeServerBuildingState(building);
        if (state.CellsWithoutDecors is { } mask)
            Builder.Grid.ApplyCellsWithoutDecorMask(mask, state.SiteRevision);
        // A partial answer must not get here, since it would remove every building that it doesn't
        // mention.
        if (state.IsFullState)
            RemoveAllBut(buildings.Select(building => building.Key));
    }

    public void MergeServerBuildingState(BuildingState state)
    {
        var description = References.Buildings.GetValueOrDefault(state.Id ?? "");
        var building = KeepIfItCanBecome(state.Index, description);
        if (description is null)
            return;

        var cell = new BuilderGridPosition(state.X, state.Y);
        // A building that already stands right skips the work on the grid and only has its
        // contents merged.
        if (building is null || !Stands(building, cell, state.RotationIndex))
        {
            // Room has to be made before the building is set or moved. The building's own index is
            // passed along so that it doesn't remove itself.
            RemoveOverlappingBuildings(description, state.Index, cell, state.RotationIndex);
            if (building is null)
                building = Builder.SetBuilding(cell, state.RotationIndex, description, genReferenceTag: state.Index);
            else
                Builder.TranslateBuilding(CellOf(building), cell, state.RotationIndex);
            Builder.Grid.UpdateBuildingCellsWithoutDecor(building);
        }

        if (building is ClanBuildingModel clanBuilding)
            MergeClanBuilding(clanBuilding, state);
    }

    public void MergeServerFuelState(FuelChangedData change)
    {
        // A dictionary lookup throws on a null key, hence the substitute. A message for a building
        // or slot that isn't here is ignored.
        if (FindBuilding(change.BuildingIndex) is ClanBuildingModel building && building.Modules.TryGetValue(change.SlotId ?? "", out var module))
            MergeActiveBonus(module, change.ActiveBonus);
    }

    public void MergeDefenderState(DefenderChanged change)
    {
        if (FindBuilding(change.BuildingIndex) is not ClanBuildingModel building
            || !building.DefenceSlots.TryGetValue(change.DefenceSlotId ?? "", out var slot))
            return;

        MergeDefenceSlot(slot, change.Character);
        // Checked after the merge, so a message that empties the slot leaves the other slots
        // alone.
        if (slot.HasCharacter)
            RemoveDefenderFromOtherSlots(slot);
    }

    private static void MergeModule(BuildingModuleModel module, ModuleData state)
    {
        module.WasDowngraded = state.WasDowngraded;
        MergeCollection(module.Collection, state.Ingredients);
        MergeActiveBonus(module, state.ActiveBonus);
    }

    private static void MergeActiveBonus(BuildingModuleModel module, ActiveBonusData? state)
    {
        // No bonus in the message means no change, not an empty bonus.
        if (state is null)
            return;

        if (module.ActiveBonus is BuildingSharedActiveBonusModel shared)
            shared.ApplyServerData(state.FuelAmount, state.LastFuelTs, state.FuelIsTicking, state.Amount, state.ByMemberValues);
        else
            module.ActiveBonus?.ApplyServerData(state.FuelAmount, state.LastFuelTs, state.FuelIsTicking, state.Amount);
    }

    private static void MergeCollection(BuildingCollection? collection, IEnumerable<KeyValuePair<string, int>>? ingredients)
    {
        if (collection is null)
            return;

        var amounts = ToMap(ingredients);
        // Runs over the items of the description, not over those sent. If the collection takes
        // wood and stone and the server sends only 40 wood, stone is set to 0; an item that the
        // collection doesn't know is passed over.
        foreach (var id in collection.Description.Collections.Keys)
            collection.Set(id, amounts.GetValueOrDefault(id));
    }

    private void MergeClanBuilding(ClanBuildingModel building, BuildingState state)
    {
        (building.Revision, building.WasDowngraded) = (state.BuildingRevision, state.WasDowngraded);
        MergeCollection(building.Collection, state.Ingredients);
        foreach (var (slotId, moduleState) in state.Modules ?? [])
        {
            // The slot is skipped if PutModule returns no module. The next line relies on that
            // being so whenever moduleState is null.
            if (PutModule(building, slotId, moduleState?.Id) is { } module)
                MergeModule(module, moduleState!);
        }

        // A missing list says nothing about the defenders, so they stay. A list that is there
        // counts as complete, and the slots it leaves out are emptied below.
        if (state.DefenceSlots is null)
            return;

        MergeDefenceSlots(building, state.DefenceSlots);
        foreach (var slotId in building.DefenceSlots.Keys.Except(state.DefenceSlots.Select(slot => slot.Key)))
            MergeDefenceSlot(building.DefenceSlots[slotId], null);
    }

    private void RemoveOverlappingBuildings(BuildingDescription description, string? index, BuilderGridPosition cell, int rotationIndex)
    {
        var items = new List<BuilderGridCellModel>();
        Builder.Grid.QueryRectItems(items, BuilderGridModel.Layer.Placement, BuilderGridRect.Footprint(description, cell, rotationIndex));
        foreach (var item in items)
        {
            // The items were collected before the loop, so one may belong to a building that an
            // earlier pass has removed; the lookup then fails and it is skipped.
            if (Location.Buildings.TryGetBuildingByInstanceId(item.InstanceId, out var other) && other.GetServerInstanceId() != index)
                RemoveAndRepay(other);
        }
    }

    /// <summary>A member defends in one place only.</summary>
    private void RemoveDefenderFromOtherSlots(DefenceSlot post)
    {
        var slots = Location.Buildings.Get<ClanBuildingModel>().SelectMany(building => building.DefenceSlots.Values);
        foreach (var slot in slots.Where(slot => slot != post && slot.MemberUid == post.MemberUid))
            MergeDefenceSlot(slot, null);
    }

    /// <summary>The request for a site may still be on its way, so that one stays too.</summary>
    private void RemoveAllBut(IEnumerable<string> indexes)
    {
        var kept = indexes.ToHashSet();
        // The filter runs while buildings are being removed, so it must go over a separate list
        // and not the live collection.
        var gone = Location.Buildings.ValuesToListAlloc
            .Where(building => building is not ClanBuildingModel { IsUntold: true } && !kept.Contains(building.GetServerInstanceId()));
        foreach (var building in gone)
            Remove(building);
    }

    /// <summary>The player gets back what a site cost that never came to be. What was brought there since is a request of its own.</summary>
    private void RemoveAndRepay(BuildingModel building)
    {
        Remove(building);
        // The price is only noted as a debt here; the items return with a later
        // RefundRequestStash. Buildings that the server has told of, or that have no recipe, bring
        // nothing back.
        if (building is ClanBuildingModel { IsUntold: true, Description.BuildRecipe: { } price })
            World.Player.RequestStashSystem.Owe(building.GetServerInstanceId(), price.Ingredients);
    }
}
