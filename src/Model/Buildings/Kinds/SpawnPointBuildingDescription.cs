namespace Murvel.Model.Buildings.Kinds;

/// <summary>A bed, at which the player wakes up.</summary>
[TypeKey<BuildingDescription>("spawn_point")]
public sealed class SpawnPointBuildingDescription(string id, RawNode node, References references)
    : BuildingDescription(id, node, references);
