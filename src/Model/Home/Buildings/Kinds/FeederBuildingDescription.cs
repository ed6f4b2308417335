using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>The trough from which workers eat.</summary>
[TypeKey<BuildingDescription>("feeder")]
public sealed class FeederBuildingDescription(string id, RawNode node, References references)
    : WorkbenchBuildingDescription(id, node, references);
