/*
 * Lets the selected stack's own inventories decide whether it can be split, and do it.
 */
namespace Murvel.Client.Items;

/// <summary>Moves half of the selected stack to an empty cell.</summary>
public sealed class SplitStackButtonController : StackButtonController
{
    /// <summary>
    /// The reason is looked for only after CheckSplit refuses: one item is too few, otherwise no
    /// cell is free.
    /// </summary>
    protected override string? GetRefusal() => Selected switch
    {
        null => NothingSelected,
        var selection when selection.Inventories.CheckSplit(selection.Cell) => null,
        var selection => selection.Stack.GetAmount() < 2 ? "ui_stack_blocked_single" : "ui_stack_blocked_no_cell",
    };

    protected override void Act()
    {
        Manager.SoundManager.PlayClickSound();
        if (Selected is { } selection)
            selection.Inventories.Split(selection.Cell);
    }
}
