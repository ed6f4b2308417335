/*
 * Generates the sum at the award, not at load, and as an ActionReward doesn't tell the caller how
 * much it was.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Adds a generated amount to a resource.</summary>
[TypeKey<IReward>("static_resource_amount")]
public sealed class StaticResourceAmountReward(RawNode node, References references) : ActionReward(node)
{
    private readonly string _resource = node.GetWritableResourceId();
    private readonly IAmount _amount = node.GetRule<IAmount>("amount", references);

    /// <summary>
    /// The rewarded entity only feeds Generate; the sum goes to the world's player.
    /// </summary>
    protected override void Apply(IEntity entity, World world) =>
        world.Player.Resources[_resource].Amount += _amount.Generate(entity, world);
}
