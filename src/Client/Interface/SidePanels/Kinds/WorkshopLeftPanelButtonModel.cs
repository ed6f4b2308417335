/*
 * Maps the record's button type to a workshop tab and opens the home location on it. Without a
 * home location there is no context to open.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>One tab of the overview of the home's buildings.</summary>
[TypeKey<RightPanelButtonModel>("workshop_workbenches", "workshop_idles", "workshop_storages")]
public sealed class WorkshopLeftPanelButtonModel(RightPanelButtonDescription description) : RightPanelButtonModel(description)
{
    private WorkshopTab Tab => Description.ButtonType switch
    {
        "workshop_idles" => WorkshopTab.Idles,
        "workshop_storages" => WorkshopTab.Storages,
        _ => WorkshopTab.Workbenches,
    };

    public override DialogContext? GetContext() =>
        World.GlobalMap.GetHomeLocation() is { } home ? new WorkshopDialogContext(home, Tab) : null;

    /// <summary>
    /// Tabs are told apart by the Tab of the open context, not by the dialog id that the base class
    /// compares.
    /// </summary>
    protected override bool CheckIsCurrent() => Contexts.Current is WorkshopDialogContext context && context.Tab == Tab;
}
