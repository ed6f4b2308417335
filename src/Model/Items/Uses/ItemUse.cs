using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Items;

/// <summary>One use of an item, and what the kinds of uses do to the player's game.</summary>
/// <param name="Character">Who uses it.</param>
/// <param name="Inventories">Those that the cell belongs to.</param>
/// <param name="Cell">Where the item lies.</param>
/// <param name="Stack">What lay there when the use began.</param>
/// <param name="SideInventories">The other side of the open window.</param>
public sealed partial record ItemUse(
    CharacterModel Character, IInventories Inventories, IInventoryCell Cell, IInventoryStack Stack, IInventories? SideInventories = null)
{
    /// <summary>Where on the screen the player asked for it.</summary>
    public Vector3 Position { get; init; }

    public InventoryStackDescription Item => Stack.GetDescription();

    /// <summary>The item hasn't been moved or used up since.</summary>
    public bool IsStillThere => Cell.Stack == Stack;

    /// <summary>What the design data says of such a use.</summary>
    public T Describe<T>() where T : InventoryItemBehaviourDescription =>
        Item.UseBehaviour as T ?? throw new ArgumentException($"'{Item.Id}' has no {typeof(T).Name}.");

    /// <summary>Uses up one.</summary>
    /// <param name="subSource">For statistics.</param>
    /// <param name="reason">For statistics.</param>
    public void Consume(World world, string subSource = "", string reason = "consume")
    {
        if (!IsStillThere)
            return;

        world.Providers.Analytics.SendResourceSpend(Stack.Id, reason, 1, "consume", subSource);
        Take(Cell, Stack, 1);
    }

    private static void Take(IInventoryCell cell, IInventoryStack stack, int amount)
    {
        if (stack.GetAmount() > amount)
            stack.ChangeAmount(-amount);
        else
            cell.Remove();
    }

    /// <summary>Puts what a use has made beside the item; what finds no room waits in the inbox.</summary>
    private void Deliver(IInventoryStack made, World world)
    {
        var (first, second) = Inventories == Character.Equip
            ? (Character.Inventories, null)
            : (Inventories, SideInventories ?? Character.Inventories);
        if (!first.Add(made) && second?.Add(made) != true && Character.IsPlayer)
            world.Player.ShopInbox.Add(made, ShopV2InboxItemType.Default);
    }
}
