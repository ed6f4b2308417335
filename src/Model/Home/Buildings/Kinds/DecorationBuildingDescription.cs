using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A building that is only there to be seen.</summary>
[TypeKey<BuildingDescription>("decoration")]
public class DecorationBuildingDescription(string id, RawNode node, References references)
    : BuildingDescription(id, node, references);
