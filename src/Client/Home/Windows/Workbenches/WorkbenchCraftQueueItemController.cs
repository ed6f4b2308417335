using Murvel.Client.Core;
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
    [Authored] private SceneObject? _frame;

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
        var total = workbench.GetTotalAmount(index, workbench.GetItemStack(index)?.GetAmount() ?? 0);
        _icon?.SetSprite(GetSprite(workbench, index));
        _amount?.Value = total > 1 ? total.ToStringLookup() : "";
        _frame?.SetActive(isSelected);
    }
}
