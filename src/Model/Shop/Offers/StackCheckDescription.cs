/*
 * Tests items against lists of ids and tags, and applies that test to the stacks in inventories or
 * to the entries of the shop inbox.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Picks items by id, tag and wear; an empty list picks all.</summary>
public sealed record StackCheckDescription(
    IReadOnlyList<string> StackIds, IReadOnlyList<string> Tags, float MinNormalizedDurability = 0, int MaxAmount = 0)
{
    public StackCheckDescription(RawNode node)
        : this(
            node.GetIds<InventoryStackDescription>("stack_ids"),
            node.GetStringList("tags"),
            node.GetFloat("min_durability"),
            node.GetInt("max_amount"))
    {
    }

    /// <summary>
    /// Both lists must agree, but one shared tag is enough: with tags a and b, an item that has
    /// only b passes.
    /// </summary>
    public bool Matches(InventoryStackDescription item) =>
        (StackIds.Count == 0 || StackIds.Contains(item.Id)) && (Tags.Count == 0 || item.Tags.Overlaps(Tags));

    /// <summary>
    /// Wear is checked only on stacks that have durability, and a stack exactly at the minimum
    /// passes. The result is lazy, so copy it before changing the inventories.
    /// </summary>
    public IEnumerable<IInventoryStack> Find(IEnumerable<IInventories> places) => places
        .SelectMany(place => place.GetAllStacks())
        .Where(stack => Matches(stack.GetDescription())
            && (stack is not DurabilityInventoryStack worn || worn.NormalizedDurability >= MinNormalizedDurability));

    /// <summary>
    /// Sums the counts, not the entries, and leaves wear out of account; entries with no stack
    /// description are skipped.
    /// </summary>
    public int CountInInbox(World world) =>
        world.Player.ShopInbox.Items.Where(entry => entry.GetStackDescription() is { } item && Matches(item)).Sum(entry => entry.Count);
}
