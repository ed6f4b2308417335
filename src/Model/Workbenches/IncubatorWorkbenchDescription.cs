namespace Murvel.Model.Workbenches;

/// <summary>The eggs that an incubator hatches.</summary>
[TypeKey<WorkbenchDescription>("incubator")]
public sealed class IncubatorWorkbenchDescription(string id, RawNode node, References references)
    : WorkbenchDescription(id, node, references);
