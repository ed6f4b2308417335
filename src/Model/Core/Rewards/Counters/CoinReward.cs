/*
 * Resolves the coin and both parties at load, so that awarding only has to send the transaction
 * for the world's player.
 */
using Murvel.Model.Shop;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Moves virtual coins.</summary>
[TypeKey<IReward>("coin")]
public sealed class CoinReward : ActionReward
{
    public CoinReward(RawNode node, References references)
        : base(node)
    {
        // The cast stops a coin_id of another kind of coin at load instead of at the award.
        CoinDefinition = (VirtualCoinDefinitionDescription)references.CoinDefinitions[node.GetString("coin_id")];
        (Sender, Receiver) = (node.GetString("sender"), node.GetString("receiver"));
        // One empty name is enough to throw; the message carries the node's JSON, by which the
        // faulty entry can be found.
        if (Sender.Length == 0 || Receiver.Length == 0)
            throw new ApplicationException(
                $"References: coin reward must have sender and receiver.\n{JSONUtil.ToJsonText(node, minify: true)}");
    }

    public VirtualCoinDefinitionDescription CoinDefinition { get; }

    public string Sender { get; }

    public string Receiver { get; }

    protected override void Apply(IEntity entity, World world) => CoinDefinition.SendVirtualCoinTransaction(world.Player, Sender, Receiver);
}
