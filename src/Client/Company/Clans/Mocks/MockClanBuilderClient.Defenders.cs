/*
 * Keeps the posts in which members guard the clan's buildings. AssignDefender brings the player
 * from the post that FindPost finds into the one that GetSlot gives, where TakeAlong hands over
 * the belongings and Describe writes who stands there. Posts lie in Data.Buildings, while
 * Data.Defenders keeps the character of a post that was left. Fuel and equipment change one post
 * and end in SaveAndTell.
 */
using Murvel.Model.Company;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans.Building;

namespace Murvel.Client.Company;

/// <content>The members' posts. A free one holds an empty character.</content>
public sealed partial class MockClanBuilderClient
{
    private ClanPvPDefenceSlotDescription DefenceRules => References.ClanPvPDescription.DefenceSlot;

    /// <summary>The player takes equipment and food along from the former post.</summary>
    public void AssignDefender(string buildingIndex, string? defenceSlotId)
    {
        if (_clanManager.MyClan?.PlayerUid is not { Length: > 0 } memberUid)
            return;

        var building = Data.Buildings[buildingIndex];
        var slot = GetSlot(building, defenceSlotId!);
        // Searched before Describe writes the uid into the new post. Afterwards two posts would
        // bear it, and the search could give the wrong one.
        var (formerBuilding, former) = FindPost(memberUid);
        // A post still held goes before the character kept in Data.Defenders. On a first
        // assignment there is neither, and nothing is taken along.
        if ((former?.Character ?? Data.Defenders.GetValueOrDefault(memberUid)) is { } source)
            TakeAlong(source, slot.Character!, buildingIndex, defenceSlotId!);
        // Skipped when the player is assigned to the post already held, as this would empty the
        // very slot that is being filled.
        if (former is not null && former != slot)
        {
            Data.Defenders[memberUid] = former.Character!;
            former.Character = new CharacterData();
            if (formerBuilding != building)
                TellBuilding(formerBuilding!);
        }

        // Follows TakeAlong, which reckons the food by the AssignTs of the former post, while
        // Describe sets it to now.
        Describe(slot.Character!, memberUid);
        var change = MessageCopy.Of(new DefenderChanged { BuildingIndex = buildingIndex, DefenceSlotId = defenceSlotId, Character = slot.Character });
        Later(Soon, () => OnDefenderUpdated?.Invoke(change));
        Save();
    }

    /// <inheritdoc cref="AddResourceToBuilding"/>
    public void AddDefenderFuel(string buildingIndex, string slotId, string fuelStackId, int fuelAmount, bool byOwner)
    {
        if (Fails(buildingIndex, slotId, fuelStackId, fuelAmount, isFuel: true))
            return;

        var building = Data.Buildings[buildingIndex];
        var (fuel, item) = (GetSlot(building, slotId).Character!.Fuel, References.InventoryStacks[fuelStackId]);
        // Another kind of food replaces what is there. With 3 of one kind left and 2 of another
        // added, the sum starts from 0, not from 3.
        if (fuel.StackId != fuelStackId)
            (fuel.Amount, fuel.LastTs) = (0, 0);
        var secondsPerFuel = DefenceRules.GetSecondsPerFuel(References.InventoryStackStats, fuelStackId);
        (fuel.Amount, fuel.LastTs) = BuildingDefenceSlotDescription.CalculateFuel(
            fuelAmount, item.MaxAmount, secondsPerFuel, DefenceRules.FuelFreeTime, Now, fuel.Amount, fuel.LastTs, fuel.AssignTs);
        fuel.StackId = fuelStackId;
        SaveAndTell(building, byOwner);
    }

    /// <inheritdoc cref="AddResourceToBuilding"/>
    public void AddDefenderEquip(string buildingIndex, string slotId, string cellId, InventoryStackData stack, bool byOwner)
    {
        var building = Data.Buildings[buildingIndex];
        stack = MessageCopy.Of(stack);
        stack.InstanceId = 0; // It means something only in the save that it comes from.
        GetSlot(building, slotId).Character!.Equip[cellId] = stack;
        SaveAndTell(building, byOwner);
    }

    /// <summary>Clears a post without telling anybody.</summary>
    public void CheatResetDefender(string buildingIndex, string slotId)
    {
        // Only the uid goes. Equipment, food and stats stay in the slot, but FindPost no longer
        // finds it.
        GetSlot(Data.Buildings[buildingIndex], slotId).Character!.MemberUid = null;
        Save();
    }

    /// <summary>
    /// Creates the slot and its character where they are missing, so callers may use Character
    /// without a check.
    /// </summary>
    private static DefenceSlotData GetSlot(BuildingState building, string slotId)
    {
        if (!building.DefenceSlots.TryGetValue(slotId, out var slot))
            building.DefenceSlots[slotId] = slot = new DefenceSlotData();
        slot.Character ??= new CharacterData();
        return slot;
    }

    private (BuildingState? Building, DefenceSlotData? Slot) FindPost(string memberUid)
    {
        foreach (var building in Data.Buildings.Values)
        {
            if (building.DefenceSlots.Values.FirstOrDefault(slot => slot.Character?.MemberUid == memberUid) is { } slot)
                return (building, slot);
        }

        return default;
    }

    private void TakeAlong(CharacterData source, CharacterData target, string buildingIndex, string slotId)
    {
        // Listed first because source and target are the same object when the player is assigned
        // to the post already held.
        foreach (var (cellId, stack) in source.Equip.ToList())
            target.Equip[cellId] = stack;
        (target.Fuel.Amount, target.Fuel.LastTs, target.Fuel.StackId, target.Fuel.AssignTs) =
            (source.Fuel.Amount, source.Fuel.LastTs, source.Fuel.StackId, source.Fuel.AssignTs);
        // Adding 0 only reckons amount and time anew for this post. Without a stack id there is no
        // food to look up.
        if (target.Fuel.StackId is { Length: > 0 } food)
            AddDefenderFuel(buildingIndex, slotId, food, 0, byOwner: true);
    }

    private void Describe(CharacterData defender, string memberUid)
    {
        var (stats, look) = (_player.Character.Stats, _player.Character.Customization);
        defender.Fuel.AssignTs = Now;
        defender.Stats["stamina"] = stats.Stamina.HardPoints;
        defender.Stats["strength"] = stats.Strength.HardPoints;
        defender.Stats["dexterity"] = stats.Dexterity.HardPoints;
        defender.Stats["wisdom"] = stats.Wisdom.HardPoints;
        (defender.MemberUid, defender.Name, defender.Damage) = (memberUid, _player.Name, 0);
        defender.Customization = new CustomizationData
        {
            Gender = (int)look.Gender, SkinColor = look.SkinColor, HairColor = look.HairColor, Hair = -1, Face = -1, Beard = -1,
        };
    }
}
