using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A building that carries a workbench.</summary>
[TypeKey<BuildingDescription>("workbench")]
public class WorkbenchBuildingDescription(string id, RawNode node, References references)
    : BuildingDescription(id, node, references)
{
    public string Workbench { get; } = node.GetId<WorkbenchDescription>("workbench");

    public bool HideFromWorkbenchDialog { get; } = node.GetBool("hide_from_workbench_dialog");

    /// <summary>The list of workbenches has a panel for each such building, not one for all.</summary>
    public bool PanelPerInstance { get; } = node.GetBool("panel_per_instance");
}
