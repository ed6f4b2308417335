/*
 * Looks up the reward by its id in the references and awards it to the player at once.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Awards a reward to the player.</summary>
public sealed class BrkPlayerReward : SimpleAction
{
    public SharedString rewardId = new();

    protected override void Apply() => Context.References.Rewards[rewardId.Value].Reward.Award(Context.Player, Context.World);
}
