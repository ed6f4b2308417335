/*
 * Applies the player's changes to the clan base locally and passes them on to the server in one of
 * two ways. Building, upgrading, moving and gold are sent through the client, and Doubt lowers the
 * revision of an existing building so that its state is fetched again. Whatever carries items is
 * recorded in the request stash instead, and OnStashed then demands a save. Removal happens only
 * locally, while assigning a defender only sends a request.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;

namespace Murvel.Model.Company;

/// <summary>
/// The console of the clan base: it makes each change at once and then tells the server. What carries the player's items goes
/// into the request stash, which gives them back if the server refuses.
/// </summary>
/// <param name="newIndex">Names a new building; no other member's may have the same name.</param>
public sealed class ClanBuilderConsole(IClanBuilderClient client, LocationModel location, World world, Func<string> newIndex) : IBuilderConsole
{
    private readonly LocalBuilderConsole _localConsole = new(location, world);

    private BuilderRequestStashSystemModel Stash => world.Player.RequestStashSystem;

    public BuildingModel BuildBuilding(BuilderGridPosition pos, int rotateIndex, BuildingDescription description, bool allowPayFromInbox)
    {
        var building = _localConsole.BuildBuilding(pos, rotateIndex, description, allowPayFromInbox, newIndex());
        // Marks the site as paid for but unknown to the server. ClanBuilderMerger then spares it
        // when it removes unlisted buildings, and can find it with FindUntoldSites.
        if (building is ClanBuildingModel clanBuilding)
            clanBuilding.Revision = ClanBuildingModel.UntoldRevision;
        client.Build(building.GetServerInstanceId(), description.Id, pos, (byte)rotateIndex);
        return building;
    }

    /// <summary>The server has no such request.</summary>
    public void RemoveBuilding(BuilderGridPosition pos) => _localConsole.RemoveBuilding(pos);

    public BuildingModel UpgradeBuilding(BuildingModel oldBuilding, bool allowPayFromInbox, bool skipConstructionTime)
    {
        var building = _localConsole.UpgradeBuilding(oldBuilding, allowPayFromInbox, skipConstructionTime);
        Doubt(building);
        // The old model's description still names the tier that has just been built.
        client.UpgradeBuilding(building.GetServerInstanceId(), oldBuilding.Description.NextTierId);
        return building;
    }

    public void UpgradeModule(BuildingModel building, BuildingModuleModel module)
    {
        // Afterwards another model stands in the slot.
        var slotId = SlotOf(building, module);
        _localConsole.UpgradeModule(building, module);
        Doubt(building);
        client.UpgradeModule(building.GetServerInstanceId(), slotId);
    }

    public void TranslateBuilding(BuildingModel building, BuilderGridPosition oldCoords, BuilderGridPosition newCoords, int newRotationIndex)
    {
        _localConsole.TranslateBuilding(building, oldCoords, newCoords, newRotationIndex);
        Doubt(building);
        // The rotation is sent as a byte, so the index must lie between 0 and 255.
        client.Move(building.GetServerInstanceId(), newCoords, (byte)newRotationIndex);
    }

    public void AddToBuildingCollection(BuildingModel building, string stackId, int amount, IReadOnlyList<IInventoryStack> stacks)
    {
        _localConsole.AddToBuildingCollection(building, stackId, amount, stacks);
        Stash.AddToBuildingCollection(building.GetServerInstanceId(), stackId, amount, stacks);
        OnStashed();
    }

    public void AddToModuleCollection(
        BuildingModel building, BuildingModuleModel module, string stackId, int amount, IReadOnlyList<IInventoryStack> stacks)
    {
        _localConsole.AddToModuleCollection(building, module, stackId, amount, stacks);
        // The slot is looked up after the local change, which relies on the same module object
        // still standing in it.
        Stash.AddToModuleCollection(building.GetServerInstanceId(), SlotOf(building, module), stackId, amount, stacks);
        OnStashed();
    }

    public void AddFuel(BuildingModel building, BuildingModuleModel module, string stackId, int amount, IReadOnlyList<IInventoryStack> stacks)
    {
        _localConsole.AddFuel(building, module, stackId, amount, stacks);
        Stash.AddFuel(building.GetServerInstanceId(), SlotOf(building, module), stackId, amount, stacks);
        OnStashed();
    }

    public void GetGold(BuildingModel building, BuildingModuleModel module)
    {
        // The reserve is emptied here without the local console. A module without a bonus changes
        // nothing, but the request is still sent.
        module.ActiveBonus?.Empty();
        Doubt(building);
        client.GetGold(building.GetServerInstanceId(), SlotOf(building, module));
    }

    public void BoostGoldIncome(BuildingModel building, BuildingModuleModel module)
    {
        _localConsole.BoostGoldIncome(building, module);
        Doubt(building);
        client.BoostGoldIncome(building.GetServerInstanceId(), SlotOf(building, module));
    }

    /// <summary>
    /// The slot isn't touched here; ClanBuilderMerger.MergeDefenderState fills it from a message of
    /// the server.
    /// </summary>
    public void AssignDefender(BuildingModel building, DefenceSlot slot) => client.AssignDefender(building.GetServerInstanceId(), SlotOf(building, slot));

    public void AddDefenderEquip(BuildingModel building, DefenceSlot slot, IInventoryStack stack, string targetCellId)
    {
        _localConsole.AddDefenderEquip(building, slot, stack, targetCellId);
        Stash.AddDefenderEquip(building.GetServerInstanceId(), SlotOf(building, slot), targetCellId, stack);
        OnStashed();
    }

    public void AddDefenderFuel(BuildingModel building, DefenceSlot slot, IInventoryStack stack)
    {
        _localConsole.AddDefenderFuel(building, slot, stack);
        Stash.AddDefenderFuel(building.GetServerInstanceId(), SlotOf(building, slot), stack);
        OnStashed();
    }

    /// <summary>
    /// Both arguments are ignored: a single open request makes every building wait, whichever
    /// building it was for.
    /// </summary>
    public bool IsWaitingForServerApprove(BuildingModel building, BuildingModuleModel? module) => Stash.IsAnyNotAcceptedRequestStash();

    /// <summary>
    /// Has the server describe the building at the next login, if not before: the game may end before the request is on its way, and
    /// saves what the server has never heard of.
    /// </summary>
    private static void Doubt(BuildingModel building)
    {
        // Zero is below any positive revision, so a building at 7 drops to 0 and is asked for
        // again although the server still has 7. An untold site must keep its mark, or the merger
        // would take it for a known building and remove it without repaying its price.
        if (building is ClanBuildingModel { IsUntold: false } clanBuilding)
            clanBuilding.Revision = 0;
    }

    /// <summary>
    /// Modules are compared by identity; null if the building isn't a clan building or no longer
    /// holds this module.
    /// </summary>
    private static string? SlotOf(BuildingModel building, BuildingModuleModel module) => (building as ClanBuildingModel)?.SlotOf(module);

    private static string? SlotOf(BuildingModel building, DefenceSlot slot) => (building as ClanBuildingModel)?.SlotOf(slot);

    /// <summary>The server reads the requests from the save.</summary>
    private void OnStashed()
    {
        // Older refunds are tried first, so that the save demanded next already contains what
        // could be given back.
        Stash.RefundRequestStash(location.BuilderWriter);
        world.Player.DemandingSave.SetServerResourceSave();
    }
}
