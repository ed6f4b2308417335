/*
 * Relays item events: each Send method calls the subscribers before it returns, and does nothing
 * if there are none.
 */
using Murvel.Model.Items;

namespace Murvel.Model.Core;

/// <content>What happens to items.</content>
public sealed partial class WorldEventBus
{
    public event Action<IInventoryStack>? OnPlayerEquipAdded;

    public event Action<DurabilityInventoryStack>? OnDurabilityItemBroken;

    public event Action<LootboxDescription>? OnLootboxOpen;

    /// <summary>
    /// Raises no event of its own: only the stack's id goes on, through SendStackTaken, to
    /// OnInventoryStackTaken.
    /// </summary>
    public void SendItemTaken(IInventoryStack stack, int amount) => SendStackTaken(stack.Id, amount);

    public void SendPlayerEquipAdded(IInventoryStack stack) => OnPlayerEquipAdded?.Invoke(stack);

    public void SendDurabilityItemBroken(DurabilityInventoryStack item) => OnDurabilityItemBroken?.Invoke(item);

    public void SendLootboxOpen(LootboxDescription description) => OnLootboxOpen?.Invoke(description);
}
