/*
 * Gets the trader by id, made first if need be, and resets it; if GetOrCreateTrader returns null,
 * nothing happens.
 */
using Murvel.Model.Shop;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Gives a trader new lots.</summary>
[TypeKey<IReward>("reset_trader")]
public sealed class ResetTraderReward(RawNode node) : ActionReward(node)
{
    private readonly string _traderId = node.GetId<TraderDescription>("trader_id");

    protected override void Apply(IEntity entity, World world) => world.Traders.GetOrCreateTrader(_traderId)?.Reset();
}
