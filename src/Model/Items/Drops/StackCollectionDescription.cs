using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>A drop table: each slot that passes its probability yields one of its items, which may lead on to other tables.</summary>
public sealed partial class StackCollectionDescription : Description
{
    public StackCollectionDescription(string id, List<RawNode> nodes, References references)
        : base(id)
    {
        Slots = nodes.ConvertAll(node => new ProbabilitySlot(node, references));
        RemoveImpossible();
    }

    public List<ProbabilitySlot> Slots { get; }

    /// <summary>The stacks of one draw, each as it was drawn.</summary>
    public static List<IInventoryStack> MakeStacksFromStackCollection(StackCollectionDescription stackCollection, World world)
    {
        var stacks = new List<IInventoryStack>();
        stackCollection.EvaluateItems(
            item =>
            {
                if (item.MakeStack(world) is { } stack)
                    stacks.Add(stack);
            },
            world,
            allItems: false);
        return stacks;
    }

    /// <summary>Draws once, going through linked collections breadth-first.</summary>
    /// <param name="allItems">Visits all that could drop instead, each link as often as it can be followed.</param>
    public void EvaluateItems(Action<Item> onItem, World world, bool allItems)
    {
        var queue = new Queue<StackCollectionDescription>([this]);
        while (queue.TryDequeue(out var collection))
        {
            foreach (var slot in collection.Slots)
            {
                if (allItems)
                    slot.Items.ForEach(Visit);
                else if (slot.Draw(world.Randoms) is { } item)
                    Visit(item);
            }
        }

        void Visit(Item item)
        {
            onItem(item);
            if (item.NextStackCollectionId.Length == 0)
                return;

            var next = world.References.StackCollections[item.NextStackCollectionId];
            for (int i = item.DrawRepeatCount(world.Randoms, allItems); i > 0; i--)
                queue.Enqueue(next);
        }
    }

    /// <summary>Appends the stacks of one draw. What is meant for the inbox is left out.</summary>
    /// <param name="merge">Fills up the stacks that are in the list already.</param>
    public void QueryEvaluationToStackList(List<IInventoryStack> items, World world, bool merge, bool allItems) =>
        EvaluateItems(
            item =>
            {
                if (item.MakeStack(world) is not { } stack)
                    return;

                foreach (var present in items.Where(present => merge && present.CheckMerge(stack)))
                    present.Merge(stack);
                if (!stack.IsEmpty())
                    items.Add(stack);
            },
            world,
            allItems);

    private void RemoveImpossible()
    {
        for (int i = Slots.Count - 1; i >= 0; i--)
        {
            if (Slots[i].Probability == 0)
            {
                GameLog.Error($"References: stack_collections: {Id}: slot {i} was removed runtime");
                Slots.RemoveAt(i);
                continue;
            }

            foreach (var item in Slots[i].Items.FindAll(item => item.Weight == 0))
            {
                GameLog.Error($"References: stack_collections: {Id}: {item.InventoryStackId}: item was removed runtime");
                Slots[i].Items.Remove(item);
            }
        }
    }
}
