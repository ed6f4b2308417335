using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>A field's side of the craft window: its crop, and the buttons that uproot, hurry, harvest and sow it again.</summary>
public sealed class FieldPanelController : WorkbenchPanelControllerBase
{
    [Authored] private WorkbenchPart[] _parts;

    protected override WorkbenchPart?[] Parts => _parts;

    protected override string GetTitle(WorkbenchBuildingModel building) =>
        "ui_farming_fields_field_name_counter".ToLocalized(FieldsHelper.GetFieldIndex(Location, (FieldWorkbench)building.Workbench));
}
