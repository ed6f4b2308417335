using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans.Building;

namespace Murvel.Model.Company;

/// <content>
/// The gold of the clan's mine. It gathers there and is carried to the safe bit by bit, in equal shares for all members.
/// </content>
public sealed partial class ClanGroundsRules
{
    private const double SecondsPerDay = 24 * 3600;
    private const string MineStorage = "mine_storage";
    private const string Safe = "take_gold";
    private const string Boost = "boost_gold_income";

    /// <summary>Does the mine's work up to now. Its yield depends on the buildings, so this comes before any change to them.</summary>
    public void WorkMine(IReadOnlyCollection<string> memberUids)
    {
        if (FindBonus(MineStorage) is var (mine, reserve) && FindBonus(Safe) is var (hall, safe) && memberUids.Count > 0)
        {
            var before = (int)reserve.Amount;
            if (HasElectricity(mine))
                Mine(reserve);
            if (Carry(reserve, safe, memberUids))
                hall.BuildingRevision++;
            if ((int)reserve.Amount != before)
                mine.BuildingRevision++;
        }
        else
        {
            grounds.CarriedTs = now;
        }

        grounds.MineTs = now;
    }

    /// <summary>Empties a member's share of a safe; a debt stays.</summary>
    /// <returns>Null if there is no such safe.</returns>
    public int? TakeGold(string index, string slotId, string memberUid)
    {
        if (FindModule(index, slotId) is not var (building, module, description)
            || description.ActiveBonus?.Type != Safe || module.ActiveBonus is not { } safe)
            return null;

        var share = safe.ByMemberValues?.TryGetValue(memberUid, out var own) == true ? own : (int?)null;
        var gold = Math.Max(0, share ?? (int)safe.Amount);
        if (gold == 0)
            return 0;

        if (share is not null)
            safe.ByMemberValues![memberUid] = 0;
        else
            safe.Amount -= gold;
        building.BuildingRevision++;
        return gold;
    }

    /// <summary>Pays the price in fuel for more of the boost. One that has burnt out begins anew.</summary>
    public ResponseCode BoostGoldIncome(string index, string slotId)
    {
        if (FindModule(index, slotId) is not var (building, module, description)
            || description.ActiveBonus is not { Type: Boost } rules || module.ActiveBonus is not { } boost
            || boost.FuelAmount < rules.FuelPrice || GetBoost(rules, boost) is var left && left >= rules.MaxAmount)
            return ResponseCode.AccessDenied;

        boost.FuelAmount -= rules.FuelPrice;
        (boost.LastFuelTs, boost.Amount) = left > 0 ? (boost.LastFuelTs, boost.Amount + rules.Amount) : (now, rules.Amount);
        building.BuildingRevision++;
        return ResponseCode.Ok;
    }

    private int GetBoost(BuildingActiveBonusDescription rules, ActiveBonusData boost) =>
        Math.Max(0, (int)boost.Amount - rules.CalculateFuelSpend(now, boost.LastFuelTs));

    /// <summary>What doesn't fit into the mine's storage is not mined.</summary>
    private void Mine(ActiveBonusData reserve)
    {
        var gold = Bonuses.MineProduction * (now - grounds.MineTs + GetBoostedSeconds()) / SecondsPerDay;
        reserve.Amount = Math.Max(reserve.Amount, Math.Min(reserve.Amount + gold, Bonuses.MineStorage));
    }

    /// <summary>Seconds since the last time during which the mine gave double.</summary>
    private double GetBoostedSeconds()
    {
        if (FindBonus(Boost) is not var (building, boost))
            return 0;

        var rules = building.Modules.Values.Select(Describe).First(module => module?.ActiveBonus?.Type == Boost)!.ActiveBonus!;
        var (start, end) = (Math.Max(boost.LastFuelTs, grounds.MineTs), boost.LastFuelTs + (int)boost.Amount * rules.SecondsPerFuel);
        return Math.Max(0, Math.Min(end, now) - start);
    }

    /// <returns>Whether there is more gold in the safe.</returns>
    private bool Carry(ActiveBonusData reserve, ActiveBonusData safe, IReadOnlyCollection<string> memberUids)
    {
        // What isn't carried on one day can't be made up for on the next.
        grounds.CarriedTs = Math.Clamp(grounds.CarriedTs, now - SecondsPerDay, now);
        var perSecond = (Bonuses.TrainStationGold + 1) * Bonuses.MineConvertion / SecondsPerDay;
        var share = (int)(Math.Min(reserve.Amount, perSecond * (now - grounds.CarriedTs)) / memberUids.Count);
        if (share == 0)
            return false;

        var (carried, shares) = (0, safe.ByMemberValues ??= []);
        foreach (var uid in memberUids)
        {
            var has = shares.GetValueOrDefault(uid);
            var added = Math.Clamp(Bonuses.HqSafeStorage - has, 0, share);
            shares[uid] = has + added;
            carried += added;
        }

        reserve.Amount -= carried;
        grounds.CarriedTs += carried / perSecond;
        return carried > 0;
    }

    /// <summary>The important buildings are supplied first, and none after the first for which it isn't enough.</summary>
    private bool HasElectricity(BuildingState building)
    {
        var left = Bonuses.Electricity;
        var consumers = grounds.Buildings.Values
            .Select(each => (Building: each, Description: references.Buildings.GetValueOrDefault(each.Id ?? "")))
            .Where(each => each.Description is { ElectricityConsumption: > 0 })
            .OrderBy(each => each.Description!.ElectricityPriority);
        foreach (var consumer in consumers)
        {
            left -= consumer.Description!.ElectricityConsumption;
            if (consumer.Building == building)
                return left >= 0;
        }

        return true;
    }

    private (BuildingState Building, ActiveBonusData Bonus)? FindBonus(string type)
    {
        foreach (var building in grounds.Buildings.Values)
        {
            foreach (var module in building.Modules.Values)
            {
                if (module.ActiveBonus is { } bonus && Describe(module)?.ActiveBonus?.Type == type)
                    return (building, bonus);
            }
        }

        return null;
    }
}
