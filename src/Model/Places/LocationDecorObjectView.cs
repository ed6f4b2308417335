using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The look of a piece of decor.</summary>
public sealed class LocationDecorObjectView(string id, RawNode node) : Description(id)
{
    public string Prefab { get; } = node.GetAddress("prefab");
}
