/*
 * Finds the warehouse that serves the open workbench and offers it as the next window. The base
 * class uses Producer to warn about stuck output and to listen to the workbench, which therefore
 * happens only while a workbench window is open.
 */
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Leads from a workbench to the warehouse that takes its products.</summary>
[TypeKey<RightPanelButtonModel>("warehouse")]
public sealed class WarehousePanelButtonModel(RightPanelButtonDescription description) : ProducingPanelButtonModel(description)
{
    protected override WorkbenchBuildingModel? Producer => (Contexts.Current as WorkbenchCraftDialogContext)?.Building;

    public override DialogContext? GetContext()
    {
        if (Contexts.Current is not WorkbenchCraftDialogContext craft)
            return Contexts.TemporaryContext as WarehouseDialogContext;
        // This builds a new context on each call, so it can't be matched by reference. That works
        // because CanReachStore lets only a tab through here, and tabs compare dialog ids.
        return craft.TryGetWarehouseForWorkbench(out var warehouse) ? new WarehouseDialogContext("warehouse", warehouse, craft) : null;
    }

    public override string GetIcon() => TypeIconOf(GetContext());

    protected override bool CheckIsVisible() => CanReachStore() && base.CheckIsVisible();
}
