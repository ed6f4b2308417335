using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Extensions;
using Wire = Murvel.Shared.Network.Clans.Building;

namespace Murvel.Model.Company;

/// <summary>Base of what writes the server's picture of a clan base into a location. Where they differ, the server is right.</summary>
public abstract class ClanMergerBase(LocationModel location, World world)
{
    protected LocationModel Location { get; } = location;

    protected World World { get; } = world;

    protected References References => World.References;

    protected BuilderModel Builder => Location.BuilderWriter;

    /// <summary>Without a character the slot is emptied.</summary>
    public void MergeDefenceSlot(DefenceSlot slot, Wire.CharacterData? character)
    {
        if (character is null)
        {
            if (slot.HasCharacter)
                slot.ResetCharacter();
            return;
        }

        slot.SetCharacter(character.MemberUid, character.Name, ToMap(character.Stats));
        (slot.Damage, slot.IsDead, slot.Position) = (character.Damage, character.IsKilled, PositionOf(character));
        var fuel = character.Fuel ?? new Wire.CharacterFuelData();
        slot.Fuel.ApplyServerData(fuel.StackId, fuel.Amount, fuel.LastTs, fuel.AssignTs);
        MergeInventory(slot.EquipInventories, character);
    }

    public void MergeInventory(IInventories equip, Wire.CharacterData character)
    {
        var stacks = ToMap(character.Equip);
        var cells = equip.InventoryParts[0].Cells;
        for (var i = 0; i < cells.Count; i++)
            MergeCell(cells[i], stacks.GetValueOrDefault(i.ToStringLookup()));
    }

    /// <summary>A stack that looks like the server's stays, and so does any stack in place of an unknown item.</summary>
    public void MergeCell(IInventoryCell cell, Wire.InventoryStackData? stackData)
    {
        var stack = stackData is null ? null : CreateStack(stackData);
        if (stackData is not null && (stack is null || stack.LooksEqual(cell.Stack)))
            return;

        if (!cell.IsEmpty())
            cell.Remove();
        if (stack is not null)
            cell.Add(stack);
    }

    /// <summary>Null for an item that this build doesn't know.</summary>
    public IInventoryStack? CreateStack(Wire.InventoryStackData stackData)
    {
        if (!References.InventoryStacks.TryGetValue(stackData.Id ?? "", out var item))
            return null;

        var stack = item.CreateStack(World);
        foreach (var (id, value) in stackData.Stats ?? [])
            stack.SetStat(id, value);
        foreach (var augmentation in (stackData.Augmentations ?? []).Select(CreateStack).OfType<IInventoryStack>())
            stack.AddAugmentation(augmentation);
        if (stack is DurabilityInventoryStack worn)
        {
            worn.ChangeDurability((int)(stackData.Durability * worn.MaxDurability) - worn.Durability);
            worn.SetInstanceId(stackData.InstanceId);
        }

        return stack;
    }

    protected static Vector3 PositionOf(Wire.CharacterData character) => new(character.X, character.Y, character.Z);

    /// <summary>Of a key that a message repeats, the first value counts.</summary>
    protected static Dictionary<string, T> ToMap<T>(IEnumerable<KeyValuePair<string, T>>? pairs) => new((pairs ?? []).DistinctBy(pair => pair.Key));

    protected BuildingModel? FindBuilding(string? index) => Location.Buildings.TryGetBuildingByServerInstanceId(index, out var found) ? found : null;

    /// <summary>The building at a server's index, upgraded to the given one if that is a later tier of it; any other is removed.</summary>
    protected BuildingModel? KeepIfItCanBecome(string? index, BuildingDescription? description)
    {
        var building = FindBuilding(index);
        while (building is not null && building.Description != description && building.Description.SubType == description?.SubType
            && building.Description.Tier < description.Tier && building.Description.NextTier is not null)
            building = Builder.UpgradeBuilding(building, skipConstructionTime: true);

        if (building is null || building.Description == description)
            return building;

        Remove(building);
        return null;
    }

    protected bool Stands(BuildingModel building, BuilderGridPosition cell, int rotationIndex) =>
        CellOf(building) == cell && building.RotatorRotationIndex == rotationIndex;

    protected BuilderGridPosition CellOf(BuildingModel building) => building.GetGridPosition(Location.Description);

    protected void Remove(BuildingModel building) => Builder.RemoveBuildingAt(CellOf(building));

    /// <summary>Gives a slot the server's module.</summary>
    /// <returns>Null if the building has no such slot, or this build no such module.</returns>
    protected BuildingModuleModel? PutModule(ClanBuildingModel building, string slotId, string? moduleId)
    {
        if (moduleId is null || !building.Description.ModuleSlots.ContainsKey(slotId))
            return null;
        if (building.Modules.GetValueOrDefault(slotId) is { } present && present.Description.Id == moduleId)
            return present;

        building.RemoveModule(slotId);
        return References.BuildingModules.TryGetValue(moduleId, out var description) ? building.CreateAndAddModule(slotId, description) : null;
    }

    protected void MergeDefenceSlots(ClanBuildingModel building, IEnumerable<KeyValuePair<string, Wire.DefenceSlotData>>? slots)
    {
        foreach (var (slotId, state) in slots ?? [])
        {
            if (building.DefenceSlots.TryGetValue(slotId, out var slot))
                MergeDefenceSlot(slot, state?.Character);
        }
    }
}
