namespace Murvel.Model.Rewards.Signals;

/// <summary>Reports the end of the soft tutorial to analytics.</summary>
[TypeKey<IReward>("send_finish_soft_tutorial_analytics")]
public sealed class SendFinishSoftTutorialReward(RawNode node) : ActionReward(node)
{
    protected override void Apply(IEntity entity, World world) => world.Providers.Analytics.SendSoftTutorialFinish();
}
