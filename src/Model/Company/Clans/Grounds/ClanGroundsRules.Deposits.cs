/*
 * Takes the items that members bring and books them on a building's or module's collection, a
 * module's fuel, or a defender's food and equipment. Deposit screens the request as a whole, then
 * hands it to the one method that fits its type. That method finds its target, checks the limits,
 * books the items and ends in Changed, which raises the building's revision. True means that the
 * items are used up, false that none of them were taken.
 */
using Murvel.Model.Home;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans.Building;
using CharacterData = Murvel.Shared.Network.Clans.Building.CharacterData;
using InventoryStackData = Murvel.Shared.Network.Clans.Building.InventoryStackData;

namespace Murvel.Model.Company;

/// <content>What members bring. It counts whole or not at all, so that a refusal gives back exactly what was brought.</content>
public sealed partial class ClanGroundsRules
{
    /// <summary>Of one item, more than a workbench can give it.</summary>
    private const int MostAugmentations = 8;

    /// <returns>False for what there is no room or use for.</returns>
    public bool Deposit(StashRequestData request, string memberUid)
    {
        // The limits further on are only upper ones, so a negative amount would pass them and
        // lower what is stored: -5 on 7 brought would leave 2. Known ids also let the equipment
        // case look up its item directly.
        if (request.Resources.Count == 0 || request.Resources.Any(item => item.Value <= 0 || !references.InventoryStacks.ContainsKey(item.Key)))
            return false;

        // Each case needs its ids to be set, so a request that lacks one ends in false. An item
        // for a defender has to be the same one that the resources name, and its augmentations
        // can't carry further ones.
        return request switch
        {
            BuildingCollectionStashRequestData { BuildingServerInstanceId: { } index } => AddResourceToBuilding(index, request.Resources),
            ModuleCollectionStashRequestData { BuildingServerInstanceId: { } index, SlotId: { } slotId } =>
                AddResourceToModule(index, slotId, request.Resources),
            FuelStashRequestData { BuildingServerInstanceId: { } index, SlotId: { } slotId } =>
                request.Resources.Count == 1 && AddFuel(index, slotId, request.Resources.First()),
            DefenderFuelStashRequestData { BuildingServerInstanceId: { } index, DefenceSlotId: { } slotId } =>
                request.Resources.Count == 1 && AddDefenderFuel(index, slotId, request.Resources.First(), memberUid),
            DefenderEquipStashRequestData { BuildingServerInstanceId: { } index, DefenceSlotId: { } slotId, InventoryCellId: { } cellId } =>
                request.StoredStacks is [{ Id: { } id } stack] && request.Resources.Count == 1
                && request.Resources.TryGetValue(id, out var amount) && amount <= references.InventoryStacks[id].MaxAmount
                && IsUsual(stack) && stack.Augmentations.Count <= MostAugmentations
                && stack.Augmentations.TrueForAll(part => part.Augmentations.Count == 0 && IsUsual(part))
                && AddDefenderEquip(
                    index, slotId, cellId, NetworkDataConvert.InventoryStackDataToNetworkInventoryStackData(stack), memberUid),
            _ => false,
        };
    }

    /// <summary>
    /// Changed comes last in the chain, so a refusal by Collect leaves the revision as it was.
    /// </summary>
    public bool AddResourceToBuilding(string index, IReadOnlyDictionary<string, int> resources) =>
        Find(index) is var (building, description) && Collect(description.Collection, building.Ingredients, resources) && Changed(building);

    public bool AddResourceToModule(string index, string slotId, IReadOnlyDictionary<string, int> resources) =>
        FindModule(index, slotId) is var (building, module, description)
        && Collect(description.Collection, module.Ingredients, resources)
        && Changed(building);

    public bool AddFuel(string index, string slotId, KeyValuePair<string, int> fuel)
    {
        if (FindModule(index, slotId) is not var (building, module, description)
            || description.ActiveBonus is not { } rules || rules.FuelStackId != fuel.Key)
            return false;

        var bonus = module.ActiveBonus ??= new ActiveBonusData();
        // Burning isn't written down as it happens, so what is left now has to be worked out
        // first. With a maximum of 10 and 7 left, 3 more fit and 4 are refused.
        var left = rules.GetFuelAmount(now, bonus.LastFuelTs, bonus.FuelAmount, bonus.FuelIsTicking);
        if (fuel.Value > rules.FuelAmountMax - left)
            return false;

        bonus.FuelAmount = left + fuel.Value;
        // Where activation uses fuel, LastFuelTs is the start of the boost, which BoostGoldIncome
        // sets, so it has to stay. Otherwise the amount was just brought up to now, and an old
        // time would burn the same seconds twice.
        if (!rules.ActivationUsesFuel)
        {
            bonus.LastFuelTs = now;
            // With a minimum of 5, bringing 3 to an empty store starts nothing, but 1 added to 2
            // that still burn keeps them burning.
            bonus.FuelIsTicking = bonus.FuelAmount >= rules.FuelAmountMin || left > 0 && bonus.FuelIsTicking;
        }

        return Changed(building);
    }

    /// <summary>Members feed and equip only the defender that stands for them. Another food takes the place of the former.</summary>
    public bool AddDefenderFuel(string index, string slotId, KeyValuePair<string, int> food, string memberUid)
    {
        if (FindDefender(index, slotId, memberUid) is not var (building, defender)
            || references.InventoryStacks.GetValueOrDefault(food.Key) is not { IsLegacyClanFood: false } item
            || food.Value > item.MaxAmount)
            return false;

        // Works on a copy, so that a refusal below leaves the defender's food as it was.
        var fuel = new CharacterFuelData { StackId = food.Key, AssignTs = defender.Fuel.AssignTs };
        if (SecondsPerFuel(fuel) <= 0)
            return false;
        if (defender.Fuel.StackId == food.Key)
            (fuel.Amount, fuel.LastTs) = (defender.Fuel.Amount, defender.Fuel.LastTs);

        // AddFood sets no limit of its own, so the sum is checked here: with a limit of 20 and 15
        // left, 5 are taken and 6 refused.
        var (amount, lastTs) = AddFood(fuel, food.Value);
        if (amount > item.MaxAmount)
            return false;

        (defender.Fuel.StackId, defender.Fuel.Amount, defender.Fuel.LastTs) = (food.Key, amount, lastTs);
        return Changed(building);
    }

    public bool AddDefenderEquip(string index, string slotId, string cellId, InventoryStackData stack, string memberUid)
    {
        if (FindDefender(index, slotId, memberUid) is not var (building, defender)
            || !references.InventoryStacks.ContainsKey(stack.Id ?? "")
            || !references.Inventories[DefenceSlots.InventoryId].Cells.ContainsKey(cellId))
            return false;

        stack.InstanceId = 0; // It means something only in the save that it comes from.
        defender.Equip[cellId] = stack;
        return Changed(building);
    }

    /// <summary>All members get to see the item, and a player's save may hold anything.</summary>
    private bool IsUsual(Shared.Data.InventoryStackData stack) =>
        references.InventoryStacks.ContainsKey(stack.Id ?? "") && stack.Stats.Keys.All(references.Stats.ContainsKey);

    private static bool Changed(BuildingState building)
    {
        building.BuildingRevision++;
        return true;
    }

    private static bool Collect(
        BuildingCollectionDescription? collection, Dictionary<string, int> brought, IReadOnlyDictionary<string, int> resources)
    {
        // An item that isn't asked for has a limit of 0. All are checked before the first is
        // booked, as one too many turns down the whole request.
        if (collection is null || resources.Any(item =>
            item.Value > collection.Collections.GetValueOrDefault(item.Key) - brought.GetValueOrDefault(item.Key)))
            return false;

        foreach (var (id, amount) in resources)
            brought[id] = brought.GetValueOrDefault(id) + amount;
        return true;
    }

    /// <summary>
    /// Null also for an empty post and for one that another member holds.
    /// </summary>
    private (BuildingState Building, CharacterData Defender)? FindDefender(string index, string slotId, string memberUid) =>
        grounds.Buildings.TryGetValue(index, out var building)
        && building.DefenceSlots.TryGetValue(slotId, out var slot)
        && slot.Character is { } defender && defender.MemberUid == memberUid
            ? (building, defender)
            : null;
}
