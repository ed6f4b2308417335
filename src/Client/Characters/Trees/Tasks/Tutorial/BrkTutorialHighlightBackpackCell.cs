/*
 * Walks over the slots on show and switches each eligible highlight on or off by the item in its
 * cell. Subclasses narrow the choice through Counts.
 */
using Murvel.Client.Story;
using Murvel.Model.Items;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Highlights the cells that hold one of some items, in all inventories that are shown, and no others.</summary>
public class BrkTutorialHighlightBackpackCell : SimpleAction
{
    public SharedStringList stackIds = new();
    public SharedString localizationId = new();
    public SharedBool forceTop = new();

    protected override void Apply()
    {
        foreach (var (cell, view) in Context.GameManager.UiManager.InventoryViewModel.Slots)
        {
            // Skipped slots are left as they are, not switched off.
            if (!string.IsNullOrEmpty(cell.Tag) || !Counts(cell) || view.Get<TutorialUiHighlight>() is not { } highlight)
                continue;
            // Text goes towards the roomier side: on a screen 1000 wide, a slot at 600 gets it on
            // the left, one at 500 on the right.
            var side = highlight.Root.Position.X > view.Stage.Screen.Width / 2f ? TextPosition.Left : TextPosition.Right;
            highlight.SetEnabledWithText(stackIds.Contains(cell.Stack?.Id), localizationId.Value, side, forceTop.Value);
        }
    }

    protected virtual bool Counts(IInventoryCell cell) => true;
}
