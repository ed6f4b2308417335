/*
 * Looks the reward up by its id and awards it to the character in the current world.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Awards a reward to a character.</summary>
public sealed class BrkCharacterReward : InstantAction
{
    public SharedBrkCharacterModelVariable character = new();
    public SharedString rewardId = new();

    protected override bool Try()
    {
        // Without a receiver the id isn't looked up at all.
        if (character.Unwrap is not { } receiver)
            return false;
        Context.References.Rewards[rewardId.Value].Reward.Award(receiver, Context.World);
        return true;
    }
}
