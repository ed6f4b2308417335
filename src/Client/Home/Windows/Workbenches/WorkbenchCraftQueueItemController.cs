using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Home;

/// <summary>One place in a workbench's queue.</summary>
public sealed class WorkbenchCraftQueueItemController : ControllerBase
{
    [Authored] private Image? _icon;
    [Authored] private Text? _amount;
    [Authored] private Image? _frame;

    /// <summary>The picture of what an entry makes; null for an empty place.</summary>
    public static string? GetSprite(RegularWorkbench workbench, int index)
    {
        if (workbench.GetItem(index) is not { } entry)
            return null;
        var (references, resultId) = (workbench.References, workbench.References.Recipes[entry.RecipeId].ResultId);
        return (workbench.GetItemStack(index)?.GetDescription() ?? references.InventoryStacks.GetValueOrDefault(resultId))?.Sprite
            ?? references.Buildings.GetValueOrDefault(resultId)?.View.Sprite;
    }

    public void Show(RegularWorkbench workbench, int index, bool isSelected)
    {
        var made = workbench.GetItemStack(index)?.GetAmount() ?? 0;
        var total = workbench.GetTotalAmount(index, made);
        _icon?.SetSprite(GetSprite(workbench, index));
        // An entry that has nothing left to make shows no number.
        _amount?.Value = total > made && total > 1 ? total.ToStringLookup() : "";
        _frame?.SetAlpha(isSelected ? 1 : 0.3f);
        // An empty place that took the focus would look selected, and the buttons below would still mean the first entry.
        Owner.Get<Button>()?.Interactable = workbench.GetItem(index) is not null;
    }
}
