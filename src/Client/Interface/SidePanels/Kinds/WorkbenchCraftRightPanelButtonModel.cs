/*
 * Reads the workbench from TemporaryContext, not from the open window, so the button still leads
 * there while another window is open. Dialog id and icon come from the building, with the record
 * as fallback.
 */
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Leads back to the workbench at which the player stands.</summary>
[TypeKey<RightPanelButtonModel>("workbench_craft")]
public sealed class WorkbenchCraftRightPanelButtonModel(RightPanelButtonDescription description) : RightPanelButtonModel(description)
{
    private readonly WorkbenchCraftRightPanelButtonDescription _description = (WorkbenchCraftRightPanelButtonDescription)description;

    /// <summary>
    /// Null when the player stands at something else; Building, the dialog id and the icon then
    /// fall back in turn.
    /// </summary>
    private WorkbenchCraftDialogContext? Craft => Contexts.TemporaryContext as WorkbenchCraftDialogContext;

    private WorkbenchBuildingModel? Building => Craft?.Building is { Workbench: not PetFeederWorkbench } building ? building : null;

    public override string GetDialogId() => Building?.Workbench.DialogId ?? base.GetDialogId();

    public override string GetIcon() =>
        Craft?.DialogId == "workbench_augmentation" ? _description.AugmentationIcon : IconOf(Building);

    /// <summary>
    /// Hidden while the context at hand is a store, even if that context allows this dialog id.
    /// </summary>
    protected override bool CheckIsVisible() =>
        Contexts.TemporaryContext is not (WarehouseDialogContext or LootDialogContext) && base.CheckIsVisible();
}
