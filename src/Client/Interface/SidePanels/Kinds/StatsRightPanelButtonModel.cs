/*
 * Shows the occupied and available cells of the backpack, and redraws on every inventory change
 * while shown. The same class serves the bar and the tab, which differ in context and label.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Leads to the character and the backpack; tells how full that is, and warns when it is.</summary>
[TypeKey<RightPanelButtonModel>("stats_right", "stats_left")]
public sealed class StatsRightPanelButtonModel(RightPanelButtonDescription description) : RightPanelButtonModel(description)
{
    private IInventories Backpack => Player.Character.Inventories;

    /// <summary>
    /// A tab may fall back to the open window's context; a button of the bar without a kept context
    /// gets none and is hidden.
    /// </summary>
    public override DialogContext? GetContext() =>
        Contexts.GetPermanentContext<StatsDialogContext>() ?? (Description.IsLeft ? GetOpenContext() : null);

    /// <summary>
    /// An empty text makes the view show the name instead, so the bar's button reads as its name
    /// while its window is open and as "12/20" otherwise.
    /// </summary>
    public override string GetLocalizedName() => IsCurrent && !Description.IsLeft ? "" : GetWarningText();

    public override string GetWarningText() => $"{Backpack.OccupiedCellsCount()}/{Backpack.AvailableCellsCount()}";

    public override bool HasWarning() => !IsCurrent && Backpack.OccupiedCellsCount() >= Backpack.AvailableCellsCount();

    protected override void OnShow() =>
        ListenWhileShown(Backpack, nameof(IInventories.InventoryChanged), (IInventories _) => RaiseChanged());
}
