using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>The eggs that an incubator hatches.</summary>
[TypeKey<WorkbenchDescription>("incubator")]
public sealed class IncubatorWorkbenchDescription(string id, RawNode node, References references)
    : WorkbenchDescription(id, node, references);
