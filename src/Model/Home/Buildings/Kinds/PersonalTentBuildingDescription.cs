using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>The player's own tent.</summary>
[TypeKey<BuildingDescription>("personal_tent")]
public sealed class PersonalTentBuildingDescription(string id, RawNode node, References references)
    : BuildingDescription(id, node, references);
