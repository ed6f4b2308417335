using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Items;

namespace Murvel.Client.Interface;

/// <summary>A tab between a workbench and where its products go; it warns while they have nowhere to go.</summary>
public abstract class ProducingPanelButtonModel(RightPanelButtonDescription description) : RightPanelButtonModel(description)
{
    protected abstract WorkbenchBuildingModel? Producer { get; }

    /// <summary>The workbench, if what it has made is stuck in it.</summary>
    protected RegularWorkbench? Jammed =>
        Producer?.Workbench is RegularWorkbench workbench && workbench.HasOutput() && !workbench.CanOutputToWarehouse() ? workbench : null;

    public override bool HasWarning() => !IsCurrent && Jammed is not null;

    protected override void OnShow()
    {
        if (Producer?.Workbench is not RegularWorkbench workbench)
            return;
        ListenWhileShown(workbench, nameof(BaseWorkbench.CraftQueueChanged), (BaseWorkbench _) => RaiseChanged());
        ListenWhileShown(workbench.OutputInventories, nameof(IInventories.InventoryChanged), (IInventories _) => RaiseChanged());
    }
}
