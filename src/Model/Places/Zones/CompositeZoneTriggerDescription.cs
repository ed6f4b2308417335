/*
 * Builds a list of inner zones from the nodes under "handlers", each by its own type key, so a
 * composite may hold further composites.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Does what several zones do.</summary>
[TypeKey<ZoneTriggerDescription>("composite")]
public sealed class CompositeZoneTriggerDescription : ZoneTriggerDescription
{
    /// <summary>
    /// Each handler gets the composite's own id, so the id cannot tell handlers apart.
    /// </summary>
    public CompositeZoneTriggerDescription(string id, RawNode node, References references)
        : base(id, node, references) =>
        Handlers =
            node.GetNodeList("handlers").ConvertAll(handler => references.BuildTypedDescription<ZoneTriggerDescription>(id, handler));

    public IReadOnlyList<ZoneTriggerDescription> Handlers { get; }
}
