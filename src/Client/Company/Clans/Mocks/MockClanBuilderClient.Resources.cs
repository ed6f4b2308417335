/*
 * Moves gold, fuel and building materials into and out of the clan's grounds. A stored save calls
 * ConfirmSoon, which leads to ConfirmResources. This reads the player's open requests, lets Take
 * book each one through the same add methods that callers use, and answers them all with one
 * OnResourceConfirmation. Gold gathers in the ActiveBonus of modules by SimulateGoldServerTick
 * until GetGold moves it to the wallet.
 */
using Murvel.Model.Company;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Serialization;
using CharacterData = Murvel.Shared.Network.Clans.Building.CharacterData;
using InventoryStackData = Murvel.Shared.Network.Clans.Building.InventoryStackData;

namespace Murvel.Client.Company;

/// <content>Gold, fuel, and what the player's save brings.</content>
public sealed partial class MockClanBuilderClient
{
    /// <summary>Gold that each tick brings to every safe and store.</summary>
    private const int GoldPerTick = 5;

    public void GetGold(string buildingIndex, string? slotId)
    {
        var bonus = Data.Buildings[buildingIndex].Modules[slotId!].ActiveBonus!;
        var wallets = _manager.GoldShopManager.ServerWallets;
        // The wallet is told its new total, not the gain: 15 in the safe and 100 in the wallet
        // give 115. The safe is emptied only after this sum.
        wallets.UpdateWalletsFromServerResponse(new RawNode { ["gold"] = (int)(bonus.Amount + wallets.GoldAmount) });
        bonus.Amount = 0;
        TellFuel(buildingIndex, slotId!);
    }

    public void BoostGoldIncome(string buildingIndex, string? slotId)
    {
        var module = Data.Buildings[buildingIndex].Modules[slotId!];
        var (rules, boost) = (References.BuildingModules[module.Id!].ActiveBonus!, module.ActiveBonus!);
        // Here Amount is the length of the boost, so what GetFuelAmount leaves of it tells whether
        // the boost still runs. It must be asked before LastFuelTs changes.
        var left = rules.GetFuelAmount(Now, boost.LastFuelTs, (int)boost.Amount, fuelIsTicking: true);
        // A running boost grows and keeps its start, an ended one begins now. With a portion of 10
        // and 10 booked, a rest of 4 gives 20 from the old start, and a rest of 0 gives 10 from
        // now.
        boost.FuelAmount -= rules.FuelPrice;
        (boost.LastFuelTs, boost.Amount) = left != 0 ? (boost.LastFuelTs, boost.Amount + rules.Amount) : (Now, rules.Amount);
        TellFuel(buildingIndex, slotId!);
    }

    public void SimulateGoldServerTick()
    {
        foreach (var building in Data.Buildings.Values)
        {
            foreach (var module in building.Modules.Values)
            {
                // Modules whose description has no bonus give a null type and are passed over too.
                if (References.BuildingModules[module.Id!].ActiveBonus?.Type is not ("take_gold" or "mine_storage"))
                    continue;

                (module.ActiveBonus ??= new ActiveBonusData()).Amount += GoldPerTick;
                TellBuilding(building);
            }
        }

        Save();
    }

    /// <param name="byOwner">The player knows of it already.</param>
    public void AddResourceToBuilding(string buildingIndex, string stackId, int amount, bool byOwner)
    {
        if (Fails(buildingIndex, null, stackId, amount))
            return;

        var building = Data.Buildings[buildingIndex];
        // A stack not seen before counts as 0, so adding 3 and then 2 gives 3 and then 5.
        building.Ingredients[stackId] = building.Ingredients.GetValueOrDefault(stackId) + amount;
        SaveAndTell(building, byOwner);
    }

    /// <inheritdoc cref="AddResourceToBuilding"/>
    public void AddResourceToModule(string buildingIndex, string slotId, string stackId, int amount, bool byOwner)
    {
        if (Fails(buildingIndex, slotId, stackId, amount))
            return;

        var building = Data.Buildings[buildingIndex];
        var ingredients = GetModule(building, slotId).Ingredients;
        ingredients[stackId] = ingredients.GetValueOrDefault(stackId) + amount;
        SaveAndTell(building, byOwner);
    }

    /// <summary>
    /// With ActivationUsesFuel the fuel is a stock that BoostGoldIncome draws its price from.
    /// Otherwise it burns with time, so the rest must be settled before more is added.
    /// </summary>
    public void AddFuel(string buildingIndex, string slotId, string fuelStackId, int fuelAmount)
    {
        if (Fails(buildingIndex, slotId, fuelStackId, fuelAmount, isFuel: true))
            return;

        var module = GetModule(Data.Buildings[buildingIndex], slotId);
        var (rules, bonus) = (References.BuildingModules[module.Id!].ActiveBonus!, module.ActiveBonus ??= new ActiveBonusData());
        if (rules.ActivationUsesFuel)
        {
            bonus.FuelAmount += fuelAmount;
        }
        else
        {
            // The rest is reckoned from the old start, then becomes the amount from now on.
            // Setting LastFuelTs first would bring back fuel that is already burnt.
            var left = rules.GetFuelAmount(Now, bonus.LastFuelTs, bonus.FuelAmount, bonus.FuelIsTicking);
            (bonus.LastFuelTs, bonus.FuelAmount) = (Now, left + fuelAmount);
            // A fire that still has fuel goes on with any amount, one that is out needs the
            // minimum. With a minimum of 10, a rest of 2 and 3 added keep it burning at 5, while 3
            // added to nothing wait until 10 are there.
            bonus.FuelIsTicking = (bonus.FuelIsTicking && left != 0) || bonus.FuelAmount >= rules.FuelAmountMin;
        }

        TellFuel(buildingIndex, slotId);
    }

    /// <summary>
    /// Both ways write the file, since TellBuilding saves as well. The owner's own change raises no
    /// OnBuildingUpdated.
    /// </summary>
    private void SaveAndTell(BuildingState building, bool byOwner)
    {
        if (byOwner)
            Save();
        else
            TellBuilding(building);
    }

    /// <summary>
    /// A method and not a lambda, so that Dispose can take the same handler off. TestRefund is read
    /// when the call runs, not when it is planned.
    /// </summary>
    private void ConfirmSoon() => Later(0, () => ConfirmResources(Data.TestRefund));

    /// <summary>Takes what the save brings, or gives it back.</summary>
    private void ConfirmResources(bool refund)
    {
        var requests = _manager.CryptoManager.InternalData!.Player.RequestStashSystem.RequestStashes.Where(static request => !request.Refund).ToList();
        if (requests.Count == 0)
            return;

        var states = new OrderedDictionary<string, List<BuildingState>>();
        foreach (var request in requests)
        {
            // Done before the building is put into the answer, which so shows the resources
            // already added. With a refund the grounds stay as they are.
            if (!refund)
                Take(request);
            // Fuel is left out because AddFuel tells of its change through TellFuel.
            if (request is not FuelStashRequestData && Data.Buildings.TryGetValue(IndexOf(request), out var building))
            {
                var clanId = request.ClanId ?? "";
                if (!states.TryGetValue(clanId, out var ofClan))
                    states.Add(clanId, ofClan = []);
                ofClan.Add(MessageCopy.Of(building));
            }
        }

        // Requests whose building doesn't exist are answered as well, though Take has booked
        // nothing for them.
        var indexes = requests.ConvertAll(static request => request.Index);
        var change = new ResourceConfirmationChanged
        {
            BuildingStates = states.ToList(),
            ConfirmationData = new ResourceConfirmationData { Refunds = refund ? indexes : [], Confirmed = refund ? [] : indexes },
        };
        Later(Soon, () => OnResourceConfirmation?.Invoke(change));
    }

    private static string IndexOf(StashRequestData request) => request switch
    {
        BuildingCollectionStashRequestData building => building.BuildingServerInstanceId,
        ModuleCollectionStashRequestData module => module.BuildingServerInstanceId,
        FuelStashRequestData fuel => fuel.BuildingServerInstanceId,
        DefenderEquipStashRequestData equip => equip.BuildingServerInstanceId,
        DefenderFuelStashRequestData food => food.BuildingServerInstanceId,
        _ => null,
    } ?? "";

    /// <summary>
    /// Leaves unknown buildings alone, as the add methods look up the index without a check. They
    /// are told byOwner, for the confirmation carries the buildings' states.
    /// </summary>
    private void Take(StashRequestData request)
    {
        var index = IndexOf(request);
        if (!Data.Buildings.ContainsKey(index))
            return;

        if (request is DefenderEquipStashRequestData equip)
        {
            // Such a request must hold exactly one stack, otherwise Single throws.
            var stack = NetworkDataConvert.InventoryStackDataToNetworkInventoryStackData(equip.StoredStacks.Single());
            AddDefenderEquip(index, equip.DefenceSlotId!, equip.InventoryCellId!, stack, byOwner: true);
            return;
        }

        foreach (var (stackId, amount) in request.Resources)
        {
            if (request is BuildingCollectionStashRequestData)
                AddResourceToBuilding(index, stackId, amount, byOwner: true);
            else if (request is ModuleCollectionStashRequestData module)
                AddResourceToModule(index, module.SlotId!, stackId, amount, byOwner: true);
            else if (request is FuelStashRequestData fuel)
                AddFuel(index, fuel.SlotId!, stackId, amount);
            else if (request is DefenderFuelStashRequestData food)
                AddDefenderFuel(index, food.DefenceSlotId!, stackId, amount, byOwner: true);
        }
    }
}
