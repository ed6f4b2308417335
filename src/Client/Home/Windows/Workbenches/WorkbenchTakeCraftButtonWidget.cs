/*
 * Moves finished stacks to the player at a click, and shows only near a regular workbench that has
 * something to take. Without such a workbench the sum is null, which is not above 0.
 */
using Murvel.Model.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>Puts what waits in the workbench into the backpack, and nothing on.</summary>
public sealed class WorkbenchTakeCraftButtonWidget : WorkbenchPart
{
    [Authored] private Button _button;

    protected override void OnInit() => OnClick(_button, Take);

    protected override void OnBind() => Follow(Regular?.OutputInventories, nameof(IInventories.InventoryChanged), (IInventories _) => Refresh());

    protected override void Refresh() => Owner.SetActive(IsNear && Regular?.GetAvailableToTakeStacks().Sum(static stack => stack.GetAmount()) > 0);

    private void Take()
    {
        // One click moves one stack. A negative index means that nothing waits, and ends without a
        // message.
        if (Regular is { } workbench && workbench.GetAvailableToTakeItemIndex() is >= 0 and var index
            && !workbench.TryReplaceWholeStackToInventory(World.Player.Character.Inventories, index))
            Refuse("ui_hint_result_no_space");
    }
}
