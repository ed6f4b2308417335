namespace Murvel.Model.Buildings.Kinds;

/// <summary>A building that hatches eggs.</summary>
[TypeKey<BuildingDescription>("incubator")]
public sealed class IncubatorBuildingDescription(string id, RawNode node, References references)
    : WorkbenchBuildingDescription(id, node, references);
