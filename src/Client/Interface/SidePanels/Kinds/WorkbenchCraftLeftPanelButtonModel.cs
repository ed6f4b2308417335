/*
 * Serves as the workbench's own tab while that is open, and as the way back while one of its
 * stores is open. Producer finds the workbench in either case, and the dialog id, icon, context
 * and stuck output derive from it. The base class listens for changes to the queue and output; a
 * shed adds its own status mark.
 */
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Leads from a store back to the workbench that fills it, and shows how that is doing.</summary>
[TypeKey<RightPanelButtonModel>("workbench_craft_left")]
public sealed class WorkbenchCraftLeftPanelButtonModel(RightPanelButtonDescription description) : ProducingPanelButtonModel(description)
{
    protected override WorkbenchBuildingModel? Producer => Contexts.Current switch
    {
        WorkbenchCraftDialogContext craft => craft.Building,
        WarehouseDialogContext warehouse => warehouse.ProductionSource,
        LootDialogContext loot => loot.ProductionSource,
        _ => null,
    };

    /// <summary>
    /// A pet feeder is left out, so its tab keeps the dialog id and icon of the record.
    /// </summary>
    private WorkbenchBuildingModel? Crafter => Producer is { Workbench: not PetFeederWorkbench } building ? building : null;

    /// <summary>
    /// Only the first stack is shown. With nothing stuck this is null, and the sprite becomes empty
    /// and the amount 0.
    /// </summary>
    private IInventoryStack? ProducedStack => Jammed?.GetItemStack(0);

    private bool IsStoreShown => Contexts.Current is WarehouseDialogContext or LootDialogContext;

    public override string GetDialogId() => Crafter?.Workbench.DialogId ?? base.GetDialogId();

    public override string GetIcon() => IconOf(Crafter);

    /// <summary>What has been made waits in the workbench, which has no other place for it.</summary>
    public bool CanShowStackNotify() => !IsStoreShown && GetProducedStackAmount() > 0;

    public string GetProducedStackSprite() => ProducedStack?.GetDescription().Sprite ?? "";

    public int GetProducedStackAmount() => ProducedStack?.GetAmount() ?? 0;

    public override DialogContext? GetContext()
    {
        if (!IsStoreShown)
            return base.GetContext();
        // The location comes from the store's window, as the way back needs one beside the
        // building. If either is missing there is no context.
        return Producer is { } source && Contexts.Current is BuildingDialogContext { Location: { } location }
            ? new WorkbenchCraftDialogContext("craft", source, location)
            : null;
    }

    /// <summary>
    /// A store opened without a production source has no workbench to return to.
    /// </summary>
    protected override bool CheckIsVisible() => (!IsStoreShown || Producer is not null) && base.CheckIsVisible();

    protected override void OnShow()
    {
        // The base call subscribes to the queue and output on which Jammed depends; without it the
        // produced stack would not be redrawn.
        base.OnShow();
        if (Contexts.Current is not BuildingDialogContext { Building: WorkbenchBuildingModel { Workbench: ShedWorkbench shed } })
            return;
        ListenWhileShown(shed, nameof(shed.StatusChanged), Mark);
        // StatusChanged reports only later changes, so the present status is marked by hand.
        Mark(shed.ShedWorkbenchStatus);
    }

    private void Mark(ShedWorkbenchStatus status) => Notify.Set(status != ShedWorkbenchStatus.Working, isBad: true);
}
