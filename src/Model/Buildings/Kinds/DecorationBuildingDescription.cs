namespace Murvel.Model.Buildings.Kinds;

/// <summary>A building that is only there to be seen.</summary>
[TypeKey<BuildingDescription>("decoration")]
public class DecorationBuildingDescription(string id, RawNode node, References references)
    : BuildingDescription(id, node, references);
