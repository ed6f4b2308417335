/*
 * Pays the amount of a coin definition to the player, then sends the accrual to analytics and
 * returns it as a resource result. The amount comes from the definition, not from the reward's
 * node.
 */
using Murvel.Model.Shop;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Grants premium currency.</summary>
[TypeKey<IReward>(TypeKey)]
public sealed class DonutReward : Reward
{
    private const string TypeKey = "donut";

    /// <summary>
    /// The chained constructor runs first and leaves Context and Id empty; the node's values then
    /// replace them.
    /// </summary>
    public DonutReward(RawNode node, References references)
        : this(node.GetString("coin_id"), references) =>
        (IsPurchase, Context, Id) = (node.GetBool("is_purchase"), node.GetString("context"), node.GetString("id"));

    /// <summary>
    /// For a reward made in code: IsPurchase stays false, and Context and Id stay empty.
    /// </summary>
    public DonutReward(string coinId, References references)
        : base(TypeKey) =>
        CoinDefinition = (DonutCoinDefinitionDescription)references.CoinDefinitions[coinId];

    public bool IsPurchase { get; }

    /// <summary>The place, for analytics.</summary>
    public string Context { get; } = string.Empty;

    /// <summary>The sub-place, for analytics.</summary>
    public string Id { get; } = string.Empty;

    public DonutCoinDefinitionDescription CoinDefinition { get; }

    public int Amount => CoinDefinition.Amount;

    public override IRewardResult Award(IEntity entity, World world)
    {
        // The entity must be the Player itself; another kind fails the cast before anything is
        // paid or reported.
        CoinDefinition.Pay((Player)entity);
        world.Providers.Analytics.SendInAppAccrual(Context, Id, Amount, IsPurchase, Player.DonutResourceId, null);
        return new StaticResourceRewardResult(Type, Player.DonutResourceId, Amount);
    }
}
