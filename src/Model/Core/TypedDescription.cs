using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Base of the design records whose class is chosen by the "type" of their node.</summary>
public abstract class TypedDescription(string id, RawNode node) : Description(id)
{
    public string Type { get; } = node.GetString("type");
}
