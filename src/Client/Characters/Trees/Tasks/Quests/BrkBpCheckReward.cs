using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>A level of a pass has a reward to collect, or has been collected.</summary>
public sealed class BrkBpCheckReward : BrkConditional
{
    public SharedString battlepassId = new();
    public SharedInt level = new();
    public BattlepassRewardStatus battlepassRewardStatus;

    protected override bool Holds()
    {
        if (level.Value < 1 || !Context.World.BattlepassSystem.Battlepasses.Battlepasses.TryGetValue(battlepassId.Text(), out var pass))
            return false;
        var step = pass.Levels.GetLevel(level.Value);
        return battlepassRewardStatus == BattlepassRewardStatus.RewardAvailable ? step.CanCollectAnyLine : step.IsCollected;
    }
}
