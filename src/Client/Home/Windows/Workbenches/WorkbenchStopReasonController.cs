/*
 * Shows a label and a tooltip while the building is broken or under construction, and is switched
 * off otherwise. Both texts come from Reason, which is worked out at each read, so they can't
 * disagree.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>Says that a workbench is broken or under construction; otherwise it isn't there.</summary>
public sealed class WorkbenchStopReasonController : WorkbenchPart, ITooltipInfoProvider
{
    [Authored] private Text _stopReasonLabel;

    /// <summary>
    /// Broken is tested first: a building that is also under construction is reported as broken.
    /// </summary>
    private (string Label, string Tooltip)? Reason => Building switch
    {
        { IsBroken: true } => ("ui_workbench_stop_reason_broken", "ui_craft_can_not_craft_workbench_is_broken_tooltip"),
        not null when Building.IsUnderConstruction() =>
            ("ui_workbench_stop_reason_under_construction", "ui_craft_can_not_craft_workbench_under_construction"),
        _ => null,
    };

    /// <summary>
    /// The pattern matches only a Reason that isn't null, so without one there is no tooltip.
    /// </summary>
    public ITooltipModel? GetTooltipModel() =>
        Reason is var (_, tooltip) ? TooltipModel.BuildFromText("", tooltip.ToLocalized(), World) : null;

    protected override void OnBind()
    {
        // The two states are announced by different objects, the workbench and its building, so
        // both are followed.
        Follow(Building?.Workbench, nameof(BaseWorkbench.StopReasonChanged), (BaseWorkbench _) => Refresh());
        Follow(Building, nameof(BuildingModel.BrokenStateChanged), (bool _) => Refresh());
    }

    protected override void Refresh()
    {
        Owner.SetActive(Reason is not null);
        _stopReasonLabel.SetTerm(Reason?.Label);
    }
}
