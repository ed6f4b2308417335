using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>An event of the regular group, which chooses among its events and sets their time.</summary>
[TypeKey<GlobalMapEventDescription>("regular_v2")]
public sealed class RegularV2GlobalMapEventDescription(string id, RawNode node, References references)
    : GlobalMapEventDescription(id, node, references)
{
    public IAmount Weight { get; } = node.TryGetRule<IAmount>("weight", references) ?? new SingleAmount(1);
}
