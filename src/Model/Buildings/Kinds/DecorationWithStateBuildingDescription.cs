namespace Murvel.Model.Buildings.Kinds;

/// <summary>A decoration that can be switched on and off.</summary>
[TypeKey<BuildingDescription>("decoration_with_state")]
public sealed class DecorationWithStateBuildingDescription(string id, RawNode node, References references)
    : DecorationBuildingDescription(id, node, references);
