namespace Murvel.Model.Amounts.Queries;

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
