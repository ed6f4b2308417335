/*
 * Declares the operations through which a base is changed: building, moving, upgrading, filling
 * collections and fuel, and equipping defenders. LocalBuilderConsole carries them out at once on
 * the location's BuilderModel, while IsWaitingForServerApprove leaves room for a console whose
 * changes need an answer first.
 */
using Murvel.Model.Company;
using Murvel.Model.Items;

namespace Murvel.Model.Home;

/// <summary>Every change that the player makes to a base. It checks nothing: ask the location's builder first.</summary>
/// <remarks>The stacks that are handed in have been taken out of the player's inventories already.</remarks>
public interface IBuilderConsole
{
    BuildingModel BuildBuilding(BuilderGridPosition pos, int rotateIndex, BuildingDescription description, bool allowPayFromInbox);

    void RemoveBuilding(BuilderGridPosition pos);

    /// <summary>
    /// The returned building takes the place of the old one, so callers should go on with it and
    /// drop their reference to oldBuilding.
    /// </summary>
    BuildingModel UpgradeBuilding(BuildingModel oldBuilding, bool allowPayFromInbox, bool skipConstructionTime);

    void UpgradeModule(BuildingModel building, BuildingModuleModel module);

    void TranslateBuilding(BuildingModel building, BuilderGridPosition oldCoords, BuilderGridPosition newCoords, int newRotationIndex);

    /// <summary>
    /// The amount and the stacks describe the same items: the amount raises the count, and the
    /// stacks supply the state worth keeping.
    /// </summary>
    void AddToBuildingCollection(BuildingModel building, string stackId, int amount, IReadOnlyList<IInventoryStack> stacks);

    void AddToModuleCollection(
        BuildingModel building, BuildingModuleModel module, string stackId, int amount, IReadOnlyList<IInventoryStack> stacks);

    void AddFuel(BuildingModel building, BuildingModuleModel module, string stackId, int amount, IReadOnlyList<IInventoryStack> stacks);

    void GetGold(BuildingModel building, BuildingModuleModel module);

    void BoostGoldIncome(BuildingModel building, BuildingModuleModel module);

    void AssignDefender(BuildingModel building, DefenceSlot slot);

    void AddDefenderEquip(BuildingModel building, DefenceSlot slot, IInventoryStack stack, string targetCellId);

    void AddDefenderFuel(BuildingModel building, DefenceSlot slot, IInventoryStack stack);

    bool IsWaitingForServerApprove(BuildingModel building, BuildingModuleModel? module);
}
