using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>An objective about the items that pass a filter.</summary>
public abstract class ItemObjective(RawNode node, References references) : Objective(node, references)
{
    public InventoryStackFilterMultiDescription Filter { get; } = new(node, references);

    public bool Matches(string? stackId, World world) =>
        stackId is not null && world.References.InventoryStacks.TryGetValue(stackId, out var item) && Filter.Check(item);

    /// <summary>How many the player has at home, in the backpack and on the body.</summary>
    public int CountOwned(World world) =>
        (world.GetHomeStorage()?.StackAmount(Filter) ?? 0) + world.Player.Character.Equip.GetStacksAmount(Filter);

    protected override void CollectArguments(ObjectiveArguments arguments) => arguments.CollectStackFilterArguments(Filter);
}
