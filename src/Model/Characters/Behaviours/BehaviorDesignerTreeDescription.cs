using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>A behaviour tree as the design data has it; the client's tree loader reads it.</summary>
public sealed class BehaviorDesignerTreeDescription : Description
{
    public BehaviorDesignerTreeDescription(string id, RawNode node)
        : base(id)
    {
        node.ReadLater();
        Data = node;
    }

    public RawNode Data { get; }
}
