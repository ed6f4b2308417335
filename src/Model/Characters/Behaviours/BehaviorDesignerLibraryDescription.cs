using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>All behaviour trees, and how many instances of them the client keeps ready.</summary>
public sealed class BehaviorDesignerLibraryDescription(
    RawNode node, Descriptions<BehaviorDesignerTreeDescription> trees, References references)
{
    public BehaviorDesignerLibraryPoolParametersDescription PoolParameters { get; } = new(node.TryGetNode("pool_parameters"));

    /// <summary>The names of task types, for trees that were packed with numbers in their place.</summary>
    public IReadOnlyList<string>? OptBehaviorDesignerTypeTable { get; } = references.OptBehaviorDesignerTypeTable;

    public Descriptions<BehaviorDesignerTreeDescription> Trees { get; } = trees;

    public void CacheDependencies(References references) => PoolParameters.CacheDependencies(references);
}
