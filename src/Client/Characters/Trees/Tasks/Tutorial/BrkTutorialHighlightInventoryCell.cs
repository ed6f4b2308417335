/*
 * Narrows the base class to cells found among the character's own inventories. Other slots are
 * passed over, so their highlights aren't switched off either.
 */
using Murvel.Model.Items;

namespace Murvel.Client.Characters;

/// <summary>Does so only in the player's own bags.</summary>
public sealed class BrkTutorialHighlightInventoryCell : BrkTutorialHighlightBackpackCell
{
    protected override bool Counts(IInventoryCell cell)
    {
        foreach (var own in Context.Player.Character.Inventories.Cells)
        {
            if (own == cell)
                return true;
        }

        return false;
    }
}
