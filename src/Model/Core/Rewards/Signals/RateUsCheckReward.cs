/*
 * Reads the review id when the reward is built and passes it to the dialog provider when applied;
 * the entity plays no part.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Asks for the store's review prompt.</summary>
[TypeKey<IReward>("rate_us_check")]
public sealed class RateUsCheckReward(RawNode node) : ActionReward(node)
{
    private readonly string _reviewId = node.GetString("review_id");

    protected override void Apply(IEntity entity, World world) => world.Providers.Dialogs.TryShowReview(_reviewId);
}
