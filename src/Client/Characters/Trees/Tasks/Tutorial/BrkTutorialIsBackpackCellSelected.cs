using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The selected cell of a bag holds one of these items.</summary>
public sealed class BrkTutorialIsBackpackCellSelected : BrkConditional
{
    public SharedStringList stackIds = new();

    protected override bool Holds() =>
        Context.GameManager.UiManager.InventoryViewModel.Selected is { Tag: null or "" } cell && stackIds.Contains(cell.Stack?.Id);
}
