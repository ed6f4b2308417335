using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Client.Items;

/// <summary>The behaviour of each kind of item that can be used, shared by all items of that kind.</summary>
public sealed class InventoryItemBehaviourInstances(GameManager manager, World world)
{
    public IReadOnlyDictionary<string, InventoryItemBehaviour> InventoryItemBehaviours { get; } = world.References.InventoryStacks.Values
        .Select(static item => item.UseBehaviour?.Type).OfType<string>().Distinct()
        .ToDictionary(static type => type, type => FactoryManager.Build<InventoryItemBehaviour>(type, manager));

    /// <summary>Null for an item that can't be used.</summary>
    public InventoryItemBehaviour? Find(InventoryStackDescription item) =>
        item.UseBehaviour is { } use ? InventoryItemBehaviours[use.Type] : null;

    /// <summary>Uses what lies in a cell, without a window.</summary>
    public void UseNonInteractively(CharacterModel character, IInventories inventories, IInventoryCell cell)
    {
        if (cell.Stack is { } stack)
            Find(stack.GetDescription())?.UseNonInteractively(new ItemUse(character, inventories, cell, stack));
    }
}
