using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A decoration that can be switched on and off.</summary>
[TypeKey<BuildingDescription>("decoration_with_state")]
public sealed class DecorationWithStateBuildingDescription(string id, RawNode node, References references)
    : DecorationBuildingDescription(id, node, references);
