/*
 * Removes items by id from the inventories of the player's character, whatever the entity is, and
 * sends analytics the number that really went.
 */
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Takes up to so many of an item out of the player's inventories, and reports it as spent.</summary>
[TypeKey<IReward>("consume_stack_from_player_inventory")]
public sealed class ConsumeStackFromPlayerInventoryReward(RawNode node) : ActionReward(node)
{
    public string StackId { get; } = node.GetId<InventoryStackDescription>("inventory_stack_id");

    /// <summary>
    /// 1 when the node gives no count.
    /// </summary>
    public int Count { get; } = node.GetInt("count", 1);

    public string Reason { get; } = node.GetString("reason");

    public string Source { get; } = node.GetString("source");

    public string SubSource { get; } = node.GetString("sub_source");

    protected override void Apply(IEntity entity, World world)
    {
        var inventories = world.Player.Character.Inventories;
        // Must be read before the removal, since the spent number is the difference: with 3 held,
        // a Count of 5 and none left, 3 is reported, not 5.
        var before = inventories.StackAmount(StackId);
        inventories.RemoveStackAmount(StackId, Count);
        // Sent even if nothing was removed, with a count of 0.
        world.Providers.Analytics.SendResourceSpend(
            StackId, Reason, before - inventories.StackAmount(StackId), Source, SubSource, string.Empty);
    }
}
