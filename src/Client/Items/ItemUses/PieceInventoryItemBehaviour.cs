using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>Puts pieces together, from both sides of the open window.</summary>
[TypeKey<InventoryItemBehaviour>("piece")]
public sealed class PieceInventoryItemBehaviour(GameManager manager)
    : InventoryItemBehaviour<PieceInventoryItemBehaviourDescription>(manager)
{
    public override string? GetRefusal(ItemUse use) => FindPieces(use) is null ? "ui_use_blocked_pieces" : null;

    public override bool UseInteractively(ItemUse use)
    {
        if (FindPieces(use) is not { } pieces)
            return false;

        var description = Describe(use);
        var whole = World.References.InventoryStacks[description.ItemId].CreateStack(World);
        foreach (var stat in use.Stack.GetStats())
            whole.SetStat(stat, use.Stack.GetStat(stat));
        foreach (var (cell, stack, amount) in pieces)
        {
            Manager.AnalyticsManager.SendResourceSpend(stack.Id, description.ItemId, amount, "piece", "");
            Take(cell, stack, amount);
        }

        // An item that is one of the pieces has been paid with them.
        if (!description.Pieces.ContainsKey(use.Item.Id))
            Consume(use);
        Deliver(use, whole);
        NotifyHud(use);
        return true;
    }

    /// <summary>How many to take from which cells; null when some are missing.</summary>
    private static List<(IInventoryCell Cell, IInventoryStack Stack, int Amount)>? FindPieces(ItemUse use)
    {
        var description = Describe(use);
        var needed = new Dictionary<string, int>(description.Pieces);
        var found = new List<(IInventoryCell, IInventoryStack, int)>();
        foreach (var cell in use.SideInventories is { } side ? use.Inventories.Cells.Concat(side.Cells) : use.Inventories.Cells)
        {
            if (cell.Stack is not { } stack || needed.GetValueOrDefault(stack.Id) == 0)
                continue;
            if (description.Stat.Length > 0 && stack.GetStat(description.Stat) != use.Stack.GetStat(description.Stat))
                continue;

            var amount = Math.Min(needed[stack.Id], stack.GetAmount());
            needed[stack.Id] -= amount;
            found.Add((cell, stack, amount));
        }

        return needed.Values.All(static left => left == 0) ? found : null;
    }
}
