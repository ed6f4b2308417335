using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>The building at which pets are merged.</summary>
[TypeKey<BuildingDescription>("merger")]
public sealed class MergerBuildingDescription(string id, RawNode node, References references)
    : BuildingDescription(id, node, references);
