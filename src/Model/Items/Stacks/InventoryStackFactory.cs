using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Items;

/// <summary>Makes the kind of stack that an item type asks for.</summary>
public static class InventoryStackFactory
{
    /// <param name="data">The saved record to work on, or null for a new one; a new counted stack is empty.</param>
    public static IInventoryStack CreateInventoryStack(InventoryStackDescription description, InventoryStackData? data, World world) =>
        description switch
        {
            LimitedInventoryStackDescription limited => new LimitedInventoryStack(limited, (LimitedInventoryStackData?)data, world),
            DurabilityInventoryStackDescription worn => new DurabilityInventoryStack(worn, (DurabilityInventoryStackData?)data, world),
            { Type: "single" } => new SingleInventoryStack(description, data, world),
            _ => throw new InvalidOperationException($"Unknown InventoryStack type: {description.Type}"),
        };

    /// <summary>A new stack with as much of the amount as one stack holds.</summary>
    public static IInventoryStack CreateStack(this InventoryStackDescription description, World world, int amount = 1) =>
        CreateInventoryStack(description, null, world).WithAmount(amount);

    /// <summary>Full stacks, then one with the rest.</summary>
    public static List<IInventoryStack> CreateStacks(this InventoryStackDescription description, World world, int amount)
    {
        var stacks = new List<IInventoryStack>();
        for (int left = amount; left > 0; left -= description.MaxAmount)
            stacks.Add(description.CreateStack(world, left));
        return stacks;
    }

    /// <summary>
    /// The record itself if it is of the kind that its item type saves in. Otherwise the type has changed since the save, and
    /// the record is carried over as one item in good condition.
    /// </summary>
    internal static InventoryStackData Conform(InventoryStackData data, InventoryStackDescription description)
    {
        bool fits = description switch
        {
            LimitedInventoryStackDescription => data is LimitedInventoryStackData,
            DurabilityInventoryStackDescription => data is DurabilityInventoryStackData,
            _ => true,
        };
        if (fits)
            return data;

        InventoryStackData record = description is LimitedInventoryStackDescription
            ? new LimitedInventoryStackData { Amount = 1 }
            : new DurabilityInventoryStackData { Durability = 1 };
        (record.Id, record.Stats, record.Flucts) = (data.Id, data.Stats, data.Flucts);
        (record.IsLoot, record.Augmentations) = (data.IsLoot, data.Augmentations);
        return record;
    }
}
