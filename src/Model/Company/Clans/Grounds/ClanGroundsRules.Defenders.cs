using Murvel.Shared.Formulas;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans.Building;

namespace Murvel.Model.Company;

/// <content>The members' posts. A member has one at most, and takes equipment and food along to the next.</content>
public sealed partial class ClanGroundsRules
{
    private ClanPvPDefenceSlotDescription DefenceSlots => references.ClanPvPDescription.DefenceSlot;

    /// <summary>A post is free when nobody holds it, or its defender has nothing left to eat.</summary>
    /// <param name="member">Uid, name, look and stats of the member as they are now.</param>
    public ResponseCode AssignDefender(string index, string slotId, CharacterData member)
    {
        if (string.IsNullOrEmpty(member.MemberUid)
            || Find(index) is not var (building, description) || !description.DefenceSlots.ContainsKey(slotId))
            return ResponseCode.AccessDenied;
        if (!building.DefenceSlots.TryGetValue(slotId, out var slot))
            building.DefenceSlots[slotId] = slot = new DefenceSlotData { Id = slotId };
        if (slot.Character is { MemberUid: { Length: > 0 } uid } defender && uid != member.MemberUid)
        {
            if (GetRemainingTime(defender) > 0)
                return ResponseCode.AccessDenied;
            Relieve(uid);
        }

        Relieve(member.MemberUid);
        if (grounds.Defenders.Remove(member.MemberUid, out var former))
            TakeAlong(former, member);
        member.Fuel.AssignTs = now;
        slot.Character = member;
        building.BuildingRevision++;
        return ResponseCode.Ok;
    }

    /// <summary>Takes a member's things from the safe and from the posts when they leave the clan.</summary>
    /// <returns>The gold that was theirs.</returns>
    public int Dismiss(string memberUid)
    {
        Relieve(memberUid);
        if (FindBonus(Safe) is not var (hall, safe) || safe.ByMemberValues?.Remove(memberUid, out var gold) != true)
            return 0;

        hall.BuildingRevision++;
        return Math.Max(0, gold);
    }

    /// <summary>What a defender has on is kept for the next post.</summary>
    private void Relieve(string memberUid)
    {
        foreach (var building in grounds.Buildings.Values)
        {
            foreach (var slot in building.DefenceSlots.Values.Where(slot => slot.Character?.MemberUid == memberUid))
            {
                grounds.Defenders[memberUid] = slot.Character!;
                slot.Character = null;
                building.BuildingRevision++;
            }
        }
    }

    private void TakeAlong(CharacterData former, CharacterData member)
    {
        foreach (var (cellId, stack) in former.Equip)
            member.Equip[cellId] = stack;
        member.Fuel.StackId = former.Fuel.StackId;
        (member.Fuel.Amount, member.Fuel.LastTs) = SecondsPerFuel(former.Fuel) > 0 ? AddFood(former.Fuel, 0) : (0, now);
    }

    /// <summary>The food after some more was given, however much that is.</summary>
    private (int Amount, double LastTs) AddFood(CharacterFuelData fuel, int amount) => BuildingDefenceSlotDescription.CalculateFuel(
        amount, int.MaxValue, SecondsPerFuel(fuel), DefenceSlots.FuelFreeTime, now, fuel.Amount, fuel.LastTs, fuel.AssignTs);

    /// <summary>Seconds until the defender leaves.</summary>
    internal int GetRemainingTime(CharacterData defender)
    {
        var (fuel, seconds, free) = (defender.Fuel, SecondsPerFuel(defender.Fuel), DefenceSlots.FuelFreeTime);
        var left = seconds > 0 ? ClanSharedFormulas.GetDefenceSlotFuelAmount(now, fuel.LastTs, fuel.AssignTs, fuel.Amount, seconds, free) : 0;
        return ClanSharedFormulas.GetDefenceSlotRemainingTime(now, fuel.AssignTs, left, seconds, free);
    }

    private float SecondsPerFuel(CharacterFuelData fuel) => DefenceSlots.GetSecondsPerFuel(references.InventoryStackStats, fuel.StackId);
}
