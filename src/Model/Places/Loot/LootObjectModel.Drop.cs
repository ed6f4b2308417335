/*
 * Empties a loot object into the opener's inventories, onto the ground, or both. ProcessDropLoot
 * lets the opener take first when the design says so; then MakeDrop collects what is left and the
 * location spawns it as resource objects. TakeAllDropToInventory moves stack by stack and counts
 * the amounts that really moved.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Model.Places;

public sealed partial class LootObjectModel
{
    private const float DropRadius = 0.5f;

    /// <summary>Spills the contents on the ground, after the opener has taken what fits if the design says so.</summary>
    /// <returns>What the opener took, if that is to be shown.</returns>
    public IRewardResult? ProcessDropLoot(CharacterModel? opener, LocationModel location)
    {
        var drop = Description.Drop ?? throw new NotSupportedException("LootObject: ProcessDropLoot supports only Drop != null");
        if (Inventories.IsEmpty())
            return null;

        var result = opener is not null && drop.TakeToInventoryFirst ? TakeAllDropToInventory(opener.Inventories) : null;
        // With no carrier in the design, whatever the opener couldn't take stays in the object.
        if (Inventories.IsEmpty() || drop.ResourceObject is not { } carrier)
            return result;

        // Checked before MakeDrop, so an unsuitable carrier fails while the remaining stacks are
        // still in the object.
        if (carrier.LootInventory is null)
            throw new NotSupportedException(
                $"LootObject: drop '{carrier.Id}' does not have LootInventory and not supported by loot objects.");

        List<IInventoryStack> stacks = [];
        MakeDrop(stacks);
        var point = Position + Vector3.Transform(Vector3.UnitZ, Euler.ToRotation(Rotation)) * drop.FrontOffset;
        location.Drop.SpawnResourceObjectDrops(point, Rotation, carrier, stacks, DropRadius);
        return result;
    }

    /// <param name="target">Takes what fits.</param>
    public IRewardResult? TakeAllDropToInventory(IInventories target)
    {
        var results = new GatheringRewardResults();
        foreach (var (cell, stack) in FilledCells())
        {
            if (stack.GetDescription().CanNotBeDropped || !cell.CheckRemove(null))
                continue;

            // The mark comes off before the stack changes hands and goes back on if some of it
            // stays; wasLoot also decides whether the gain is reported.
            var wasLoot = stack.IsLoot;
            var taken = stack.GetAmount();
            stack.IsLoot = false;
            if (target.Add(stack))
            {
                cell.Remove(null);
            }
            else
            {
                stack.IsLoot = wasLoot;
                // After a partial fit the stack holds only the rest: of 10 with 4 left over, 6
                // were taken. With no room it is 10 - 10 = 0, and nothing is reported.
                taken -= stack.GetAmount();
            }

            if (taken < 1)
                continue;

            results.Add(new LimitedInventoryStackRewardResult("inventory_stack", stack.Id, taken, 0));
            if (wasLoot)
            {
                _world.WorldEventBus.Sendloot(stack.Id, taken);
                _world.Providers.Analytics.SendResourceGained(stack, taken, "location_drop", "loot");
            }
        }

        return Description.Drop is { NotifyGatheringView: true } && !results.IsEmpty() ? results.Build() : null;
    }

    /// <summary>Empties the object; what may be dropped goes to the list.</summary>
    public void MakeDrop(List<IInventoryStack> stacks)
    {
        // AddRange runs the lazy query at once; after ClearCells it would find nothing.
        stacks.AddRange(FilledCells().Select(filled => filled.Stack).Where(stack => !stack.GetDescription().CanNotBeDropped));
        Inventories.ClearCells();
    }
}
