/*
 * Resolves to whatever the drop table's draw picks, and awards nothing by itself. The table is
 * looked up when the reward is built; each calculation then evaluates it anew and lets the picked
 * item's own reward append its leaves, so nested rewards are resolved as well. An item without a
 * reward appends nothing.
 */
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>One draw from a drop table.</summary>
[TypeKey<IReward>(TypeKey)]
public sealed class StackCollectionReward : CalculatedReward
{
    private const string TypeKey = "stack_collection";

    public StackCollectionReward(RawNode node, References references)
        : this(references.StackCollections[node.GetString("stack_collection_id")])
    {
    }

    public StackCollectionReward(StackCollectionDescription stackCollection)
        : base(TypeKey) =>
        Description = stackCollection;

    public StackCollectionDescription Description { get; }

    public override void CalculateRewards(List<IReward> promises, IEntity entity, World world) =>
        Description.EvaluateItems(item => item.Reward?.CalculateRewards(promises, entity, world), world, allItems: false);
}
