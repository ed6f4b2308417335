namespace Murvel.Model.Buildings.Kinds;

/// <summary>The trough from which workers eat.</summary>
[TypeKey<BuildingDescription>("feeder")]
public sealed class FeederBuildingDescription(string id, RawNode node, References references)
    : WorkbenchBuildingDescription(id, node, references);
