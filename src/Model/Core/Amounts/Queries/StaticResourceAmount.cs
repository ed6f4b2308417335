using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A <see cref="ResourceAmount"/> that code can make too.</summary>
[TypeKey<IAmount>("static_resource")]
public sealed class StaticResourceAmount : ResourceAmount
{
    public StaticResourceAmount(RawNode node)
        : base(node)
    {
    }

    public StaticResourceAmount(string resource)
        : base(resource)
    {
    }
}
