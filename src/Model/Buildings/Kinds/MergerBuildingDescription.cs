namespace Murvel.Model.Buildings.Kinds;

/// <summary>The building at which pets are merged.</summary>
[TypeKey<BuildingDescription>("merger")]
public sealed class MergerBuildingDescription(string id, RawNode node, References references)
    : BuildingDescription(id, node, references);
