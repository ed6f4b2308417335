using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A bed, at which the player wakes up.</summary>
[TypeKey<BuildingDescription>("spawn_point")]
public sealed class SpawnPointBuildingDescription(string id, RawNode node, References references)
    : BuildingDescription(id, node, references);
